// Two apps to compare Corkel with. The bundler knows the answer, so each is built without the other.
/* eslint-disable @typescript-eslint/no-require-imports -- an import would bring both */
if (process.env.EXPO_PUBLIC_YARDSTICK === 'bareHome') require('./bareHome');
else require('./emptyApp');
