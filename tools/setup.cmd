@echo off
rem What play.cmd and test.cmd share: says plainly what is missing, and fetches fonts and icons.
where dotnet >nul 2>nul || (
    echo Rendmark needs the .NET 10 SDK: get it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again.
    exit /b 1
)
if exist art\node_modules exit /b 0
where npm >nul 2>nul || (
    echo Rendmark needs Node.js for its fonts and icons: get it from https://nodejs.org and try again.
    exit /b 1
)
echo Fetching fonts and icons...
call npm ci --prefix art --no-audit --no-fund --silent || (
    echo The fonts and icons can't be fetched. Connect to the network and try again.
    exit /b 1
)
