import { DashboardWall } from '@/records/DashboardWall';
import { Tenant } from '@/records/Tenant';
import { User } from '@/records/User';
import { UserProfile } from '@/records/UserProfile';
import { Wall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { testService } from './testing';

const { ask } = testService();

it('sends what the app can read', async () => {
  const as = 'ada';
  User.parse(await ask('/session', { as }));
  Tenant.parse((await ask('/api/tenants?subdomain=acme'))[0]);
  UserProfile.parse((await ask('/api/7/users/12')).data.attributes);

  const lists = ['all', 'archived', 'combined_recents', 'combined_shared', 'gallery'];
  for (const filter of lists) {
    const { data } = await ask(`/api/7/walls?filter=${filter}&page[size]=100`, { as });
    expect(data).not.toHaveLength(0);
    for (const { id, attributes } of data) {
      DashboardWall.parse({ id: Number(id), ...attributes });
      Wall.parse(await ask(`/walls/address:${attributes.address}`, { as }));
      for (const post of await ask(`/walls/${id}/wishes`, { as })) Wish.parse(post);
      const sections = await ask(`/api/7/wall_sections?wall_id=${id}`, { as });
      for (const section of sections.data) WallSection.parse(section.attributes);
    }
  }
});
