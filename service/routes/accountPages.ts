/*
 * Serves one page that lists the users of the reader's organisation with their picture, name and
 * role. Readers who may not see it get a card with status 403 instead.
 */
import { getSignedInUser } from '../access';
import { throughGateway } from '../gatewayUrls';
import type { Data } from '../data/data';
import { cardPage, html, page } from '../html';
import { avatarOf } from '../records/users';
import type { Router } from '../router';

const organisers = ['teacher', 'admin', 'owner'];

export function accountPageRoutes(router: Router, data: Data) {
  router.get('/dashboard/people', (request) => {
    const reader = getSignedInUser(data, request);
    // The reader must be signed in, belong to a tenant other than 1 and have one of the roles
    // above. A teacher in tenant 1 is therefore refused too.
    if (!reader || reader.tenantId === 1 || !organisers.includes(reader.role)) {
      return cardPage(
        { title: 'Manage people', status: 403 },
        html`<h1>Only teachers and admins see this page</h1>`,
      );
    }
    // Compares only the tenant, so the list doesn't leave out the reader.
    const members = data.users.filter(({ tenantId }) => tenantId === reader.tenantId);
    return page(
      { title: 'Manage people' },
      html`<main>
        <h1>People</h1>
        <p class="soft">${members.length} people in your organisation</p>
        ${members.map(
          (user) =>
            html`<div class="row">
              <img src="${throughGateway(avatarOf(user))}" alt="" />
              <span>${user.name}<br /><span class="soft">${user.role}</span></span>
            </div>`,
        )}
      </main>`,
    );
  });
}
