/*
 * Builds the service's router by letting each module add its routes to one `Router`. The router
 * tests routes in the order in which they were added and takes the first match, so the order of
 * the calls below decides which handler answers when patterns overlap. The modules share the same
 * `data`, through which a change made by one becomes visible to the others.
 */
import type { Control } from '../control';
import type { Data } from '../data/data';
import type { Realtime } from '../realtime';
import { Router } from '../router';
import { accountPageRoutes } from './account_pages';
import { announcementRoutes } from './announcements';
import { boardAccessRoutes } from './board_access';
import { boardListRoutes } from './board_lists';
import { boardPageRoutes } from './board_page';
import { boardRoutes } from './boards';
import { browserSignInRoutes } from './browser_sign_in';
import { catalogueRoutes } from './catalogues';
import { draftRoutes } from './drafts';
import { editorPageRoutes } from './editor_page';
import { folderRoutes } from './folders';
import { healthRoutes } from './health';
import { libraryRoutes } from './libraries';
import { linkRoutes } from './links';
import { mapRoutes } from './maps';
import { mediaSearchRoutes } from './media_search';
import { organisationRoutes } from './organisations';
import { pageRoutes } from './pages';
import { passwordSignInRoutes } from './password_sign_in';
import { peopleRoutes } from './people';
import { pictureRoutes } from './pictures';
import { postPageRoutes } from './post_pages';
import { postRoutes } from './posts';
import { providerSignInRoutes } from './provider_sign_in';
import { commentRoutes, reactionRoutes } from './responses';
import { settingsPageRoutes } from './settings_pages';
import { sectionRoutes } from './sections';
import { storageRoutes } from './storage';
import { supportRoutes } from './support';
import { surfaceRoutes } from './surface';
import { uploadRoutes } from './uploads';
import { visitorPageRoutes } from './visitor_pages';

export function createRoutes(data: Data, control: Control, realtime: Realtime): Router {
  // Has no host of its own, so routes that a module adds to it directly apply to every host.
  const router = new Router();
  healthRoutes(router, control);

  peopleRoutes(router, data);
  organisationRoutes(router, data);
  browserSignInRoutes(router, data);
  passwordSignInRoutes(router, data);
  providerSignInRoutes(router, data);

  boardListRoutes(router, data);
  // Modules that change boards receive `realtime` to announce the change, as this one does after
  // new access settings.
  boardAccessRoutes(router, data, realtime);
  boardRoutes(router, data, realtime);
  sectionRoutes(router, data, realtime);
  postRoutes(router, data, realtime);
  surfaceRoutes(router, data, realtime);
  draftRoutes(router, data, realtime);
  boardPageRoutes(router, data);
  postPageRoutes(router, data);
  editorPageRoutes(router);
  commentRoutes(router, data, realtime);
  reactionRoutes(router, data, realtime);
  folderRoutes(router, data);
  libraryRoutes(router, data);

  catalogueRoutes(router);
  linkRoutes(router, data);
  mediaSearchRoutes(router);
  mapRoutes(router);
  uploadRoutes(router, data);
  storageRoutes(router, data);
  pictureRoutes(router, data);
  supportRoutes(router, data);
  // Adds its routes through `on(announcementHost)`. That router writes to the same list, so these
  // routes keep their place in the order but match only that host.
  announcementRoutes(router, data);
  accountPageRoutes(router, data);
  settingsPageRoutes(router, data);
  visitorPageRoutes(router, data);
  pageRoutes(router, data, control); // knows an answer for every address, so it comes last
  return router;
}
