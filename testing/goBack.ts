import { act } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation/navigation';

/** Leaves the screen in front, as the header's arrow does. */
export const goBack = () => act(async () => navigationRef.goBack());
