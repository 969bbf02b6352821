import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { useErrorInView } from '#/ui/form/ErrorsInView';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Choice, sameId, textOf } from './choices';

type Props = {
  /** The question above the buttons. */
  label?: string;
  value: string | number | undefined;
  choices: Choice[];
  onChange: (id: string) => void;
  required?: boolean;
  disabled?: boolean;
  error?: string;
  /** For questions in a row, each of which should stand out. */
  bold?: boolean;
  /** Puts the answers one under the other. */
  stacked?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

/** A question with a few answers, all in view. */
export const RadioChoice = memo(function RadioChoice({
  label,
  value,
  choices,
  onChange,
  required = false,
  disabled: locked = false,
  error,
  bold = false,
  stacked = false,
  textStyle,
}: Props) {
  const disabled = useReadOnly() || locked;
  const place = useErrorInView(error);
  return (
    <View ref={place} accessibilityRole="radiogroup" accessibilityLabel={label}>
      {label && (
        <Text style={bold ? CommonStyles.regularBold : [CommonStyles.regular, styles.label]}>
          {label}
          {required && <Text style={styles.error}> *</Text>}
        </Text>
      )}
      <View style={!stacked && styles.choices}>
        {choices.map(choice => {
          const checked = sameId(choice.id, value);
          return (
            <Pressable
              key={choice.id}
              accessibilityRole="radio"
              accessibilityLabel={textOf(choice)}
              aria-checked={checked}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => onChange(String(choice.id))}
              style={styles.choice}
            >
              <Icon
                name={checked ? 'radiobox-marked' : 'radiobox-blank'}
                color={disabled ? colors.gray : colors.primary}
              />
              <Text style={[CommonStyles.regular, styles.text, textStyle]}>{textOf(choice)}</Text>
            </Pressable>
          );
        })}
      </View>
      {error ? <Text style={[CommonStyles.small, styles.error]}>{error}</Text> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  label: { color: colors.textGray },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { flexShrink: 1 },
  error: { color: colors.errorText },
});
