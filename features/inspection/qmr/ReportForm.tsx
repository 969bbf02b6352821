import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  title: string;
  subtitle?: string;
  /** Why there is nothing stored to start from. */
  notice?: string;
  onSubmit: () => Promise<void>;
  children: ReactNode;
};

/** The page of a report: its name, its cards, and the button that sends it. */
export function ReportForm({ title, subtitle, notice, onSubmit, children }: Props) {
  return (
    <Screen footer={<Button title={t('submit')} onPress={onSubmit} />}>
      <View>
        <Text style={[CommonStyles.titleBold, styles.text]} accessibilityRole="header">
          {title}
        </Text>
        {subtitle && <Text style={[CommonStyles.regular, styles.text]}>{subtitle}</Text>}
        {notice ? <Text style={[CommonStyles.regular, styles.text, styles.notice]}>{notice}</Text> : null}
      </View>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  notice: { marginTop: 8, color: colors.textGray },
});
