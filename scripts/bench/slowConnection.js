// Runs in the measured page, before the app starts. Simulates a phone that waits 250 ms for each of the service's replies.
// The delay is added here and not in the service, where it would use up the browser's connections to the gateway.

/** Android sends only this many requests at a time to the same host. */
const maxRequests = 5;
const replyTime = 250;

const sendRequest = window.fetch;
const waiting = [];
let running = 0;

async function fetchSlowly(address, options) {
  if (!String(address).includes('/_/corkel.test/')) return sendRequest(address, options);
  if (running < maxRequests) running += 1;
  else await new Promise((resolve) => waiting.push(resolve));
  try {
    const reply = await sendRequest(address, options);
    await new Promise((resolve) => setTimeout(resolve, replyTime));
    return reply;
  } finally {
    if (waiting.length > 0) waiting.shift()();
    else running -= 1;
  }
}

// Leave out the board's web page, because Android's web views have their own connections.
if (window === window.top) window.fetch = fetchSlowly;
