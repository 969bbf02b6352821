import { opensEveryScreen } from '#/testing/everyScreen';

opensEveryScreen({ share: 1, of: 4 });
