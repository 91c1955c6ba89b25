import type { Control } from '../control';
import { jsonReply } from '../replies';
import type { Router } from '../router';

export function healthRoutes(router: Router, control: Control) {
  router.get('/api/ping', () => jsonReply(control.pingStatus, {}));
  router.get('/mobile-app/version-status', () => ({ status: control.versionStatus }));
}
