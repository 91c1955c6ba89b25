import { parseArgs } from 'node:util';
import { seedPassword, seedUsers } from './data/users';
import { startService } from './service';

async function main() {
  const { values } = parseArgs({
    options: { app: { type: 'string' }, port: { type: 'string', default: '4600' } },
  });
  const { address, control, close } = await startService({
    app: values.app,
    port: Number(values.port),
  });
  control.reset({ hasManyBoards: true });

  console.log(`\nCorkel runs at ${address}\n\nAccounts, all with the password "${seedPassword}":`);
  for (const { email, note } of seedUsers()) {
    if (note) console.log(`  ${email.padEnd(28)}${note}`);
  }
  console.log('\nStop with Ctrl-C.');

  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.once(signal, async () => {
      await close();
      process.exit(0);
    });
  }
}

void main();
