import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  title: string;
  subtitle?: string;
  onSubmit: () => Promise<void>;
  children: ReactNode;
};

/** The page of a report: its name, its cards, and the button that sends it. */
export function ReportForm({ title, subtitle, onSubmit, children }: Props) {
  const readOnly = useReadOnly();
  return (
    <Screen footer={!readOnly && <Button title={t('submit')} onPress={onSubmit} />}>
      <View>
        <Text style={[CommonStyles.titleBold, styles.text]} accessibilityRole="header">
          {title}
        </Text>
        {subtitle && <Text style={[CommonStyles.regular, styles.text]}>{subtitle}</Text>}
      </View>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
});
