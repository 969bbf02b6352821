import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type CardProps = {
  children: ReactNode;
  onPress?: () => void;
  label?: string;
  /** The card has buttons of its own, so it can't be one to a screen reader. Its title then is the button. */
  holdsButtons?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A white surface with the app's one radius and one shadow. With `onPress` the whole card takes taps. */
export function Card({ children, onPress, label, holdsButtons = false, style }: CardProps) {
  if (!onPress) return <View style={[styles.card, style]}>{children}</View>;
  return (
    <Pressable
      accessible={!holdsButtons}
      tabIndex={holdsButtons ? -1 : undefined}
      accessibilityRole={holdsButtons ? undefined : 'button'}
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
    >
      {children}
    </Pressable>
  );
}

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
    <View style={styles.card}>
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
    </View>
  );
}

/** A fact with its name. Nothing is shown for a value that isn't there, unless `empty` says what to show. */
export function DetailRow({ label, value, empty }: { label: string; value: ReactNode; empty?: string }) {
  const shown = value === undefined || value === null || value === '' ? empty : value;
  if (shown === undefined) return null;
  return (
    <View style={styles.detail}>
      <Text style={[CommonStyles.regular, styles.name]}>{label}</Text>
      {typeof shown === 'string' || typeof shown === 'number' ? (
        <Text style={[CommonStyles.regular, styles.value]}>{shown}</Text>
      ) : (
        <View style={styles.value}>{shown}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, borderRadius: 12, backgroundColor: colors.white, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.14)' },
  pressed: { backgroundColor: colors.light_gray },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  folds: { minHeight: 44, paddingVertical: 6, marginVertical: -6 }, // a finger's height that takes no more room
  title: { flex: 1 },
  body: { gap: 8, paddingTop: 8 },
  detail: { flexDirection: 'row', gap: 12, paddingVertical: 3 },
  name: { flex: 2, color: colors.textGray },
  value: { flex: 3 },
});
