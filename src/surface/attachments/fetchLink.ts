import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { Link } from './Link';

/** Fetches the service's data about an attached URL, such as its title and preview picture. */
export const fetchLink = createRestRequestData<{ url: string }, Link>({
  path: '/api/7/links',
  searchParams: ({ url }) => ({ url }),
  processResponse: async (response) => {
    const { data } = await rejectIfRefused<any>(response.json());
    return Link.parse(data.attributes);
  },
});
