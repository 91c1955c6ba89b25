import type { Control } from '../control';
import { json } from '../replies';
import type { Router } from '../router';

export function healthRoutes(router: Router, control: Control) {
  router.head('/api/ping', () => json(control.pingStatus, {}));
  router.get('/api/ping', () => json(control.pingStatus, {}));
  router.get('/mobile-app/version-status', () => ({ status: control.versionStatus }));
}
