import { useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { send } from '#/core/api/send';
import { toast } from '#/core/api/tell';
import { AppLogo } from '#/core/config/edition';
import { settings } from '#/core/config/settings';
import { t } from '#/core/i18n/translate';
import { closeAll } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { RatingInput } from './RatingInput';
import { tellOfInstallers } from './tellOfInstallers';

/** Follows a query for quotes, and asks for a rating. */
export function ThankYou({ navigation }: ScreenProps<'ThankYou'>) {
  const [rating, setRating] = useState(3.5);
  const [comment, setComment] = useState('');

  async function rate() {
    if (!comment) return toast('please enter feed back');
    const outcome = await send('save_installer_rating', { rate: String(rating), comment }, { background: true });
    // Nothing holds the user here meanwhile.
    if (tellOfInstallers(outcome, 'success') && navigation.isFocused()) closeAll();
  }

  return (
    <Screen footer={<Button title={t('rateUs')} onPress={rate} />}>
      <Card style={styles.card}>
        <Text style={[CommonStyles.extraLargeBold, styles.centred]}>{t('thankYouForUsingQuorvi')}</Text>
        <Image source={AppLogo.logo} resizeMode="contain" style={styles.logo} accessible={false} />
        <Text style={[CommonStyles.title, styles.centred]}>{t('yourInstallerWillContactYouShortly')}</Text>
        <Text style={[CommonStyles.regular, styles.centred]}>{settings.ExperienceOfQuorviApp}</Text>
        <RatingInput value={rating} onChange={setRating} />
        <FloatingTextInput label="FeedBack" inputValue={comment} onChangeText={setComment} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, paddingVertical: 24 },
  centred: { textAlign: 'center' },
  logo: { width: 120, height: 120, alignSelf: 'center' },
});
