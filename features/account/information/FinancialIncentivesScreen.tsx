import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { WebContent } from '#/ui/viewers/WebContent';

/** What a state pays towards a plant. */
export function FinancialIncentivesScreen() {
  const [state, setState] = useState('Gujarat');
  const states = useServerRecord<{ result?: { state: string }[] }>(
    'financialIncentives',
    { random: '12' },
    { isList: true },
  );
  const page = useServerRecord<{ result?: string | null }>('getfinancialincentives', { state });

  function choose(name: string) {
    if (name === state) void page.reload();
    else setState(name);
  }

  return (
    <Screen scroll={false}>
      <View style={styles.head}>
        <ChoiceField
          label={t('state')}
          title={t('selectState')}
          required
          value={state}
          shown={state}
          choices={listOf(states.reply?.result).map(entry => ({ id: entry.state, text: entry.state }))}
          from={states}
          onChange={choose}
        />
        <Text style={[CommonStyles.titleBold, styles.title]} accessibilityRole="header">
          {t('detailsOfIncentives')}
        </Text>
      </View>
      <Loaded from={page}>
        {({ result }) =>
          result ? (
            <View style={styles.page}>
              <WebContent html={result} textZoom={250} />
            </View>
          ) : (
            <NoDataComponent />
          )
        }
      </Loaded>
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12, backgroundColor: colors.white },
  page: { flex: 1, paddingHorizontal: 8, backgroundColor: colors.white }, // the text brings the rest of its edge
  title: { textDecorationLine: 'underline' },
});
