import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/core/i18n/translate';
import { readClock } from '#/core/values/dates';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { CommonStyles } from '#/ui/theme/CommonStyles';

type Props = { onClose: (remarks: string) => Promise<void>; style: StyleProp<ViewStyle> };

/** The button "Close" and the sheet that asks for last remarks. They stay when the sheet is dismissed. */
export function CloseFollowUp({ onClose, style }: Props) {
  const [open, setOpen] = useState(false);
  const [remarks, setRemarks] = useState('');
  const [clock, setClock] = useState(readClock);

  function ask() {
    setClock(readClock());
    setOpen(true);
  }

  function type(text: string) {
    setClock(readClock());
    setRemarks(text);
  }

  return (
    <>
      <Button title={t('close')} look="quiet" onPress={ask} style={style} />
      <CustomBottomSheet isVisible={open} toggleModal={() => setOpen(false)} title="Re-Schedule Follow Up">
        <View style={styles.form}>
          <View style={styles.clock}>
            <Text style={CommonStyles.regularBold}>{clock.day}</Text>
            <Text style={CommonStyles.regularBold}>{clock.time}</Text>
          </View>
          <FloatingTextInput label={t('remarks')} inputValue={remarks} onChangeText={type} />
          <Button title={t('close')} onPress={() => onClose(remarks)} />
        </View>
      </CustomBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  form: { padding: 20, gap: 16 },
  clock: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 4 },
});
