@echo off
rem Builds everything and runs every test on Windows. The last lines tell the result.
rem Written without a Windows machine to try it on; tests that need a virtual screen only run on Linux.
setlocal
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
pushd "%~dp0"
call tools\setup.cmd || goto failed
dotnet build Rendmark.slnx -c Release -v quiet || goto failed
src\PackBuilder\bin\Release\net10.0\PackBuilder.exe content packs || goto failed
dotnet test Rendmark.slnx -c Release --no-build --filter "Category!=Pictures" || goto failed
popd
exit /b 0

:failed
popd
exit /b 1
