import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { DashboardCounts } from './counts';
import { portals } from './groups';
import { Tiles } from './Tiles';

const order = ['state', 'national'] as const;

/** The applications on one of the two portals, and the tabs that change between them. */
export function Applications({ counts, group }: { counts: DashboardCounts; group: number }) {
  const [portal, setPortal] = useState<keyof typeof portals>('national');
  return (
    <View style={styles.section}>
      <View style={styles.tabs} accessibilityRole="tablist">
        {order.map(name => {
          const isChosen = name === portal;
          return (
            <Pressable
              key={name}
              accessibilityRole="tab"
              aria-selected={isChosen}
              onPress={() => setPortal(name)}
              style={[styles.tab, isChosen && styles.chosen]}
            >
              <Text style={[CommonStyles.regularBold, styles.title, isChosen && styles.chosenTitle]}>
                {portals[name].title}
              </Text>
            </Pressable>
          );
        })}
      </View>
      <Tiles tiles={portals[portal].tiles} group={group} counts={counts} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  tabs: { flexDirection: 'row', gap: 10 },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  chosen: { backgroundColor: colors.primary, boxShadow: '0px 3px 6px rgba(0, 0, 0, 0.3)' },
  title: { textAlign: 'center' },
  chosenTitle: { color: colors.white },
});
