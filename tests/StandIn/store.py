# OpenStack Swift with its S3 front, in one process and without root: store.py FOLDER
# Prints its port, and ends when its input closes.
import array, os, sys, eventlet, eventlet.tpool, eventlet.wsgi
from swift.common import ring, utils, wsgi

home = sys.argv[1]
utils.HASH_PATH_SUFFIX = b"test"
utils.eventlet_monkey_patch()
os.makedirs(f"{home}/disk", exist_ok=True)


def serve(text):
    # With the usual backlog and time-outs, many uploads at once get a 503.
    door = eventlet.listen(("127.0.0.1", 0), backlog=500)
    app = wsgi.loadapp(wsgi.ConfigString(
        f"[DEFAULT]\nswift_dir={home}\ndevices={home}\nmount_check=false\n"
        f"fallocate_reserve=0\nconn_timeout=30\ncontainer_update_timeout=30\n{text}"))
    eventlet.spawn(eventlet.wsgi.server, door, app, protocol=wsgi.SwiftHttpProtocol, log=utils.NullLogger())
    return door.getsockname()[1]


for name in ("account", "container", "object"):
    port = serve(f"[app:main]\nuse=egg:swift#{name}")
    disk = dict(id=0, region=1, zone=1, ip="127.0.0.1", port=port, device="disk")
    ring.RingData([array.array("H", [0, 0])], [disk], 31).save(f"{home}/{name}.ring.gz")

parts = dict(memcache="memcache_servers=127.0.0.1:1", s3api="location=eu-west-3", tempauth="user_game_tester=sesame .admin", slo="")
print(serve(
    f"[pipeline:main]\npipeline={' '.join(parts)} proxy-server\n[app:proxy-server]\nuse=egg:swift#proxy\naccount_autocreate=true\n"
    + "".join(f"[filter:{name}]\nuse=egg:swift#{name}\n{more}\n" for name, more in parts.items())), flush=True)
eventlet.tpool.execute(sys.stdin.read)
os._exit(0)
