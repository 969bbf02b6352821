import { opensEveryScreen } from '#/testing/everyScreen';

opensEveryScreen({ share: 2, of: 4 });
