/*
 * Takes the customer from a refer code to a connection with the installer behind it. FindInstaller
 * shows ReferCode until that hands up a result, then swaps it for Connection, and nothing here
 * goes back. Both steps send in the background and move on once tell reports success.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import { expectSecondTap } from '#/core/store/secondTap';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { InstallerCard } from './InstallerCard';
import type { InstallerListing } from './listing';

type ReferredInstaller = { installer_id: Id } & Pick<
  InstallerListing,
  'installer_name' | 'address' | 'email' | 'mobile'
>;

/** Links the customer to the installer company whose refer code they have. */
export function FindInstaller() {
  // Undefined means that no lookup has succeeded yet. An empty array is truthy and also leads to
  // Connection, which therefore has to cope with having no installer.
  const [found, setFound] = useState<ReferredInstaller[]>();
  return found ? <Connection found={found} /> : <ReferCode onFound={setFound} />;
}

function ReferCode({ onFound }: { onFound: (found: ReferredInstaller[]) => void }) {
  const [ref_code, setCode] = useState('');
  const asking = useRef(false); // Return gets past the button, and a later answer would swap the installer

  // The mark is a ref because it must hold at once; state would change with the next render, too
  // late for a second Return. It is cleared before the outcome is told, so a refused code can be
  // tried again.
  async function find() {
    if (!ref_code.trim() || asking.current) return;
    asking.current = true;
    const outcome = await send<{ result?: ReferredInstaller[] }>('findInstaller', { ref_code }, { background: true });
    asking.current = false;
    if (tell(outcome, { ok: null })) onFound(listOf(outcome.reply.result));
  }

  return (
    <Screen onSubmit={find}>
      <Card style={styles.form}>
        <Text style={CommonStyles.regular}>{t('notConnectedInstallerMsg')}</Text>
        <FloatingTextInput label={t('installerReferCode')} inputValue={ref_code} onChangeText={setCode} />
        <Button title={t('findInstaller')} onPress={find} />
      </Card>
    </Screen>
  );
}

function Connection({ found }: { found: ReferredInstaller[] }) {
  // Known from this screen's own requests: it starts as false and flips after an accepted answer.
  const [connected, setConnected] = useState(false);

  // One button serves both directions, and connected picks the operation. Only the first installer
  // found is linked, even if several are shown; with none, the press does nothing.
  async function change() {
    if (!found[0]) return;
    expectSecondTap(); // no overlay takes it, and it would undo the first
    const fields = { installer_id: asText(found[0].installer_id) };
    const outcome = await send(connected ? 'disconnectInstaller' : 'connectInstaller', fields, { background: true });
    if (tell(outcome, { ok: null })) setConnected(!connected);
  }

  return (
    <Screen footer={<Button title={t(connected ? 'disconnect' : 'connect')} onPress={change} />}>
      {connected && <Text style={CommonStyles.regularBold}>{t('connectedInstallerMsg')}</Text>}
      {found.map((installer, index) => (
        <InstallerCard key={index} installer={installer} phoneNumber={installer.mobile} ticked />
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
