import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { Button } from '#/ui/controls/Button';
import { CodeField, emptyCode } from '#/ui/form/CodeField';
import { Resend } from '#/ui/form/Resend';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { checkCode, resendCode } from '../codes';
import { SignInPage } from './SignInPage';
import { useSelectUser } from './useSelectUser';

/** Takes the code that was sent to the user: to sign in, to confirm an address, to delete the account. */
export function VerifyScreen({ route, navigation }: ScreenProps<'VerifyScreen'>) {
  const data = route.params.SCREEN_DATA;
  const [digits, setDigits] = useState(emptyCode);
  const selectUser = useSelectUser();
  const takenCode = useRef('');

  const code = digits.join('');
  const complete = code.length === digits.length;

  async function verify() {
    if (!complete) return;
    // The server takes a code once. When what follows it fails, the next press does only that.
    const taken = await checkCode(data, code, { choose: selectUser.choose, taken: takenCode.current === code });
    if (taken) takenCode.current = code;
  }

  return (
    <SignInPage
      title={data.ScreenName === 'CustomerProfile' ? t('deleteAccount') : undefined}
      text={t('pleaseEnterTheActivation')}
      picture="email-check-outline"
      footer={<Resend onPress={() => resendCode(data)} />}
    >
      {data.ScreenName === 'SignUpScreen' && (
        <View style={styles.address}>
          <Text style={[CommonStyles.titleBold, styles.email]}>{data.email}</Text>
          <Button title={t('change')} look="plain" onPress={navigation.goBack} />
        </View>
      )}
      <CodeField digits={digits} onChange={setDigits} onSubmit={verify} />
      <Button title={t('verifyNow')} disabled={!complete} onPress={verify} />
      {selectUser.sheet}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  address: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  email: { maxWidth: '100%', textAlign: 'center' },
});
