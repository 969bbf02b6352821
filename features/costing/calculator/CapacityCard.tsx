import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { asText, numberIn } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { Slider } from '#/ui/controls/Slider';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Estimate } from './estimate';

type Props = {
  estimate: Estimate;
  /** Says whether there is an estimate for that capacity now. */
  onAsk: (capacity: string) => Promise<boolean>;
};

/** Tries another size of plant, by the slider or by its number. */
export function CapacityCard({ estimate, onAsk }: Props) {
  const [asked, setAsked] = useState(asText(estimate.capacity));
  // Each estimate writes its own capacity into the field.
  const [typing, setTyping] = useState<{ text: string; over: Estimate }>();
  const typed = typing?.over === estimate ? typing.text : asText(estimate.capacity);
  const type = (text: string) => setTyping({ text, over: estimate });

  async function ask(capacity: string) {
    if (capacity === asked) return;
    setAsked(capacity);
    // Without an answer the thumb returns to the figures on show, and the same capacity can be asked for again.
    if (!(await onAsk(capacity))) setAsked(asked);
  }

  function release(at: number) {
    type(at.toFixed(2));
    void ask(at.toFixed(2));
  }

  async function update() {
    const number = parseFloat(typed);
    if (Number.isFinite(number)) await ask(String(number));
    else toast('Please enter a valid number');
  }

  return (
    <Card style={styles.card}>
      <Text style={CommonStyles.regular}>
        {t('customizeSolarPvCapacityByMovingThe')}
        <Text style={[CommonStyles.regularBold, styles.green]}> Green </Text>
        {t('pointer')}
      </Text>
      <Slider
        label="Solar PV capacity"
        value={numberIn(asked) ?? 1}
        min={1}
        max={numberIn(estimate.highcapacity) ?? 100}
        onRelease={release}
      />
      <View style={styles.line}>
        <View style={styles.field}>
          <FieldOrder onSubmit={update}>
            <FloatingTextInput
              label="Capacity"
              unitLabel=" (kW)"
              keyboardType="numeric"
              inputValue={typed}
              onChangeText={type}
            />
          </FieldOrder>
        </View>
        <Button title={t('update')} onPress={update} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  green: { color: colors.colorGreen },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  field: { flex: 1 },
});
