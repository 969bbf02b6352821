import { StyleSheet, View } from 'react-native';
import { confirm } from '#/core/dialogs';
import { push } from '#/core/navigation/navigation';
import { DeleteButton } from '#/ui/controls/rowButtons';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { AddRow } from '../fields/AddRow';
import { FieldCard } from '../fields/FieldCard';

export type FurtherSignature = { uri: string; name?: string; designation?: string };

type Props = { signatures: FurtherSignature[]; onChange: (signatures: FurtherSignature[]) => void };

/** Signatures of further people. No request has a field for them: they stay on the screen. */
export function MoreSignatures({ signatures, onChange }: Props) {
  const readOnly = useReadOnly();

  const add = () =>
    push('DrawingScreen', {
      isSignature: true,
      signatureType: 'signature',
      onGoBack: uri => onChange([...signatures, { uri }]),
    });

  const typed = (row: FurtherSignature, field: 'name' | 'designation') => ({
    inputValue: row[field],
    onChangeText: (text: string) => onChange(signatures.map(one => (one === row ? { ...row, [field]: text } : one))),
  });

  async function remove(row: FurtherSignature) {
    const text = 'Are you sure you want to delete this item?';
    if (await confirm({ title: 'Confirm Delete', text, no: 'Cancel', yes: 'Delete', danger: true }))
      onChange(signatures.filter(one => one !== row));
  }

  return (
    <FieldCard>
      <AddRow title="Add Signature" onPress={add} />
      {signatures.map((row, index) => (
        <View key={row.uri} style={styles.row}>
          <CustomImageComponent source={row} label={`Signature ${index + 1}`} style={styles.picture} />
          <View style={styles.fill}>
            <FloatingTextInput label="Name" autoCapitalize="words" {...typed(row, 'name')} />
            <FloatingTextInput label="Designation" {...typed(row, 'designation')} />
          </View>
          {!readOnly && <DeleteButton label={`Remove signature ${index + 1}`} onPress={() => void remove(row)} />}
        </View>
      ))}
    </FieldCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  fill: { flex: 1 },
  picture: { width: 90, height: 110 },
});
