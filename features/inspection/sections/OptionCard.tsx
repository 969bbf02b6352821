import { Text, View } from 'react-native';
import { choicesOfTexts } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = {
  question: string;
  subQuestion?: string;
  /** Each option is both the label of its button and the value that is reported for it. */
  option1: string;
  option2: string;
  /** Without a label there is no field for a remark. */
  remarksLabel?: string;
  initialRemarks?: string;
  /** Empty while none is chosen. */
  optionValue: string;
  /** Gets the option and the remark as they are after each change. */
  onOptionChange: (option: string, remarks: string) => void;
};

/** One question of an inspection with its two options and a remark. Its caller keeps both. */
export function OptionCard({
  question,
  subQuestion,
  option1,
  option2,
  remarksLabel,
  initialRemarks = '',
  optionValue,
  onOptionChange,
}: Props) {
  return (
    <Card>
      <View role="group" accessibilityLabel={question}>
        <Text style={CommonStyles.regularBold}>{question}</Text>
        {subQuestion ? <Text style={CommonStyles.regular}>{subQuestion}</Text> : null}
        <RadioChoice
          choices={choicesOfTexts([option1, option2])}
          value={optionValue}
          onChange={option => onOptionChange(option, initialRemarks)}
        />
        {remarksLabel ? (
          <FloatingTextInput
            label={remarksLabel}
            inputValue={initialRemarks}
            onChangeText={remarks => onOptionChange(optionValue, remarks)}
          />
        ) : null}
      </View>
    </Card>
  );
}
