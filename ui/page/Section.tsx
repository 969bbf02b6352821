import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { Card } from './Card';

type Props = {
  title: string;
  children: ReactNode;
  /** Lets the user open and close the section; says how it starts. */
  folds?: 'open' | 'closed';
  /** Stands at the right end of the title. */
  action?: ReactNode;
};

/** A titled card: one group of fields or facts. */
export function Section({ title, children, folds, action }: Props) {
  const [open, setOpen] = useState(folds !== 'closed');
  const heading = (
    <Text style={[CommonStyles.titleBold, styles.title]} accessibilityRole="header">
      {title}
    </Text>
  );
  return (
    <Card>
      {folds ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={title}
          aria-expanded={open}
          onPress={() => setOpen(!open)}
          style={[styles.heading, styles.folds]}
        >
          {heading}
          {action}
          <Icon name={open ? 'chevron-up' : 'chevron-down'} />
        </Pressable>
      ) : (
        <View style={styles.heading}>
          {heading}
          {action}
        </View>
      )}
      {open && <View style={styles.body}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  folds: { minHeight: 44, paddingVertical: 6, marginVertical: -6 }, // a finger's height that takes no more room
  title: { flex: 1 },
  body: { gap: 8, paddingTop: 8 },
});
