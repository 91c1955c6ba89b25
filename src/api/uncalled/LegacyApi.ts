// Nothing in the app calls this: see README.md.

import { WallApi } from '../boards/WallApi';
import { UserApi } from '../people/UserApi';

export { UserApi as User, WallApi as Wall };
export default { User: UserApi, Wall: WallApi };
