import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '#/core/store/store';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';

// A page for `npm run bench` alone: a form of 40 fields, and one that chooses among 700 entries.
const names = Array.from({ length: 40 }, (_, index) => `Reading ${index + 1}`);
const inverters = Array.from({ length: 700 }, (_, id) => ({ id, name: `Inverter ${id + 1}` }));
const empty: Record<string, string> = Object.fromEntries([...names, 'inverter'].map(name => [name, '']));

function Form() {
  const form = useForm(empty);
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <Screen>
          <ChoiceField label="Inverter" choices={inverters} {...form.choice('inverter')} />
          {names.map(name => (
            <FloatingTextInput key={name} label={name} {...form.text(name)} />
          ))}
        </Screen>
      </Provider>
    </SafeAreaProvider>
  );
}

registerRootComponent(Form);
