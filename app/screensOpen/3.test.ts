import { opensEveryScreen } from '#/testing/everyScreen';

opensEveryScreen({ share: 3, of: 4 });
