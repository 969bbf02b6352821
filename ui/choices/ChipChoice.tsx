import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useErrorInView } from '#/ui/form/ErrorsInView';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Choice, sameId, textOf } from './choices';

type Props = {
  label: string;
  value: string | number | null | undefined;
  choices: readonly Choice[];
  onChange: (id: string) => void;
  /** Shares one line out among them: for many very short answers. */
  even?: boolean;
  /** What the chosen one is filled with. */
  color?: string;
  error?: string;
};

/** A few short answers as pills, all in view. The chosen one can be replaced, not taken back. */
export const ChipChoice = memo(function ChipChoice({
  label,
  value,
  choices,
  onChange,
  even = false,
  color = colors.primary,
  error,
}: Props) {
  const disabled = useReadOnly();
  const place = useErrorInView(error);
  const fill = { backgroundColor: disabled ? colors.gray : color, borderColor: 'transparent' };
  return (
    <View ref={place} accessibilityRole="radiogroup" accessibilityLabel={label}>
      <Text style={CommonStyles.regularBold}>{label}</Text>
      <View style={styles.chips}>
        {choices.map(choice => {
          const checked = sameId(choice.id, value);
          return (
            <Pressable
              key={choice.id}
              accessibilityRole="radio"
              aria-checked={checked}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => onChange(String(choice.id))}
              style={[styles.target, even && styles.share]}
            >
              <View style={[styles.chip, even && styles.narrow, checked && fill]}>
                <Text style={[CommonStyles.regular, checked && styles.checkedText]}>{textOf(choice)}</Text>
              </View>
            </Pressable>
          );
        })}
      </View>
      {error ? <Text style={[CommonStyles.small, styles.error]}>{error}</Text> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 2 },
  target: { minHeight: 44, maxWidth: '100%', justifyContent: 'center' },
  chip: {
    minWidth: 52,
    alignItems: 'center',
    paddingVertical: 7,
    paddingHorizontal: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.grey,
    backgroundColor: colors.white,
  },
  share: { flex: 1 },
  narrow: { minWidth: 0, paddingHorizontal: 0 },
  error: { color: colors.errorText },
  checkedText: { color: colors.white },
});
