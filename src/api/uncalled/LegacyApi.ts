// The app doesn't use this file. README.md explains why it's here.

import { WallApi } from '../boards/WallApi';
import { UserApi } from '../people/UserApi';

export { UserApi as User, WallApi as Wall };
export default { User: UserApi, Wall: WallApi };
