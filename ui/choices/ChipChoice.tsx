import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { Answers, ChoiceGroup, type GroupProps } from './ChoiceGroup';
import { textOf } from './choices';

type Props = GroupProps & {
  /** Shares one line out among them: for many very short answers. */
  even?: boolean;
  /** What the chosen one is filled with. */
  color?: string;
};

/** A few short answers as pills, all in view. */
export const ChipChoice = memo(function ChipChoice({ even = false, color = colors.primary, ...group }: Props) {
  const disabled = useReadOnly();
  const fill = { backgroundColor: disabled ? colors.gray : color, borderColor: 'transparent' };
  return (
    <ChoiceGroup {...group}>
      <View style={styles.chips}>
        <Answers {...group} disabled={disabled} style={[styles.target, even && styles.share]}>
          {(choice, checked) => (
            <View style={[styles.chip, even && styles.narrow, checked && fill]}>
              <Text style={[CommonStyles.regular, checked && styles.checkedText]}>{textOf(choice)}</Text>
            </View>
          )}
        </Answers>
      </View>
    </ChoiceGroup>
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
  checkedText: { color: colors.white },
});
