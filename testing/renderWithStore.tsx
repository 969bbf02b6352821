import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '#/core/store/store';

/** Draws a control by itself, without the app around it. */
export const renderWithStore = (control: ReactElement) =>
  render(control, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
