import { opensEveryScreen } from '#/testing/everyScreen';

opensEveryScreen({ share: 4, of: 4 });
