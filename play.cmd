@echo off
rem Starts Rendmark on Windows. Fetches what is missing and builds what has changed first.
rem   play
rem   play --picture FILE --after SECONDS     saves what the window shows, and ends
rem Written without a Windows machine to try it on.
setlocal
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
pushd "%~dp0"
call tools\setup.cmd || goto failed

powershell -NoProfile -Command "$done = Get-Item build/stamps/play -ErrorAction SilentlyContinue; if (-not $done -or (Get-ChildItem src, content -Recurse -File | Where-Object { $_.FullName -notmatch '\\(bin|obj)\\' -and $_.LastWriteTime -gt $done.LastWriteTime } | Select-Object -First 1)) { exit 1 }" && goto start

echo Building Rendmark...
set options=-c Release --use-current-runtime --self-contained false --artifacts-path build/artifacts -v quiet
dotnet publish src/Rendmark -o build/program %options% -p:PublishReadyToRun=true || goto failed
dotnet publish src/PackBuilder -o build/builder %options% || goto failed
build\builder\PackBuilder.exe content packs || goto failed
if not exist build\stamps mkdir build\stamps
echo done> build\stamps\play

:start
set program=%CD%\build\program\Rendmark.exe
popd
"%program%" %*
exit /b %errorlevel%

:failed
popd
exit /b 1
