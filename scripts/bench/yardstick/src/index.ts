// Two apps to compare Corkel with. The bundler replaces the variable with its value, so each build contains only one of
// the apps.
/* eslint-disable @typescript-eslint/no-require-imports -- an import would bundle both apps */
if (process.env.EXPO_PUBLIC_YARDSTICK === 'bareHome') require('./bareHome');
else require('./emptyApp');
