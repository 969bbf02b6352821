import type { ComponentProps } from 'react';
import { t } from '#/core/i18n/translate';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';

/** The address with which someone signs in. */
export const EmailField = (
  field: Pick<ComponentProps<typeof FloatingTextInput>, 'inputValue' | 'onChangeText' | 'error' | 'hint'>,
) => (
  <FloatingTextInput
    label={t('email')}
    {...field}
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    textContentType="username"
  />
);
