import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { toggled } from '#/core/values/toggled';
import { CoworkerTickList } from '#/domain/coworkers/CoworkerTickList';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import {
  assignmentProblem,
  assignmentValues,
  DEALER,
  INSTALLER,
  INTERNAL,
  type TeamMember,
  teamTypes,
  toFields,
} from './assignment';

/** Gives one group of a checklist to a team, and says how much of each activity is to be done. */
export function AssignScreen({ route: { params }, navigation }: ScreenProps<'AssignScreen'>) {
  const form = useForm(assignmentValues(params));
  const { items, type, installer } = form.values;
  const coworkers = listOf(params.executionCowerkerList);

  async function assign() {
    const problem = assignmentProblem(form.values, params);
    if (problem) return toast(problem);
    if (tell(await send('assignChecklist', toFields(form.values, params)))) navigation.goBack();
  }

  const chooseInstaller = () =>
    push('SelectQuorviRegisterInstallerScreen', { installerList: params.installerList, onGoBack: form.set.installer });

  return (
    <Screen footer={<Button title="Assign" onPress={assign} />}>
      <Section title={asText(params.executionCheckList.text)}>
        {items.map(item => (
          <View key={item.id} style={styles.item}>
            <Text style={[CommonStyles.regular, styles.activity]}>{item.text}</Text>
            <FloatingTextInput
              label="Quantity"
              keyboardType="numeric"
              inputValue={asText(item.quantity)}
              onChangeText={quantity => form.set.items(items.map(one => (one === item ? { ...one, quantity } : one)))}
              containerStyle={styles.quantity}
            />
          </View>
        ))}
      </Section>
      <Section title="Select Team">
        <ChoiceField label="Select Team Type" title="Category" choices={teamTypes} {...form.choice('type')} />
        {type !== INTERNAL && (
          <ChoiceField label="Select Internal" title="Category" choices={coworkers} {...form.choice('coordinator')} />
        )}
        {type === INTERNAL && <Members title="Internal" members={coworkers} {...form.several('coworkers')} />}
        {type === DEALER && (
          <Members
            title="External/Dealer"
            members={listOf(params.executionCowerkerDealer)}
            {...form.several('dealers')}
          />
        )}
        {type === INSTALLER && (
          <FloatingTextInput
            label="Select QUORVI Registered Installer"
            inputValue={asText(installer?.installer_name)}
            editable={false}
            iconName="chevron-down"
            iconPress={chooseInstaller}
          />
        )}
      </Section>
    </Screen>
  );
}

type MembersProps = { title: string; members: TeamMember[]; value: string[]; onChange: (ids: string[]) => void };

function Members({ title, members, value: ticked, onChange }: MembersProps) {
  const toggle = (id: string) => onChange(toggled(ticked, id));
  return (
    <View>
      <Text style={[CommonStyles.regularBold, styles.team]}>{title}</Text>
      <CoworkerTickList
        coworkers={members}
        nameOf={({ name }) => name}
        isTicked={({ id }) => ticked.includes(String(id))}
        onPress={({ id }) => toggle(String(id))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  activity: { flex: 1, paddingBottom: 8 },
  quantity: { width: 96 },
  team: { paddingTop: 8 },
});
