import { UserApi } from '../people/UserApi';
import { WallApi } from '../boards/WallApi';

export { UserApi as User, WallApi as Wall };
export default { User: UserApi, Wall: WallApi };
