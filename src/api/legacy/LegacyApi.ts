import { UserApi } from './UserApi';
import { WallApi } from './WallApi';

export { UserApi as User, WallApi as Wall };
export default { User: UserApi, Wall: WallApi };
