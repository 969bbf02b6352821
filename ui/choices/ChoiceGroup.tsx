import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useErrorInView } from '#/ui/form/ErrorsInView';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Choice, sameId, textOf } from './choices';

/** What every question takes whose answers are all in view. */
export type GroupProps<Entry extends Choice = Choice> = {
  /** The question above the answers. */
  label?: string;
  required?: boolean;
  error?: string;
  value: string | number | null | undefined;
  choices: readonly Entry[];
  onChange: (id: string) => void;
};

type Props = Pick<GroupProps, 'label' | 'required' | 'error'> & { children: ReactNode };

/** A question, its answers, and below them what is wrong. */
export function ChoiceGroup({ label, required, error, children }: Props) {
  const place = useErrorInView(error);
  return (
    <View ref={place} accessibilityRole="radiogroup" accessibilityLabel={label}>
      {label ? (
        <Text style={[CommonStyles.regularBold, styles.label]}>
          {label}
          {required && <Text style={styles.error}> *</Text>}
        </Text>
      ) : null}
      {children}
      {error ? <Text style={[CommonStyles.small, styles.error]}>{error}</Text> : null}
    </View>
  );
}

type AnswersProps<Entry extends Choice> = GroupProps<Entry> & {
  disabled: boolean;
  /** Of each answer. */
  style: StyleProp<ViewStyle>;
  children: (choice: Entry, checked: boolean) => ReactNode;
};

/** A button for each answer. The chosen one can be replaced, not taken back. */
export function Answers<Entry extends Choice>({
  value,
  choices,
  onChange,
  disabled,
  style,
  children,
}: AnswersProps<Entry>) {
  return choices.map(choice => {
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
        style={style}
      >
        {children(choice, checked)}
      </Pressable>
    );
  });
}

const styles = StyleSheet.create({ label: { marginTop: 4 }, error: { color: colors.errorText } });
