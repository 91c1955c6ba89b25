// This package contains two apps to compare Corkel with. `EXPO_PUBLIC_YARDSTICK` selects one of them, and the bundler
// leaves out the other.
/* eslint-disable @typescript-eslint/no-require-imports -- an import would bundle both apps */
if (process.env.EXPO_PUBLIC_YARDSTICK === 'bareHome') require('./bareHome');
else require('./emptyApp');
