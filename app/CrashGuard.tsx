import { useNavigation } from '@react-navigation/native';
import { Component, type ReactNode, useLayoutEffect } from 'react';
import { log } from '#/core/log';
import { crashReports } from '#/platform/crashReports';
import { Button } from '#/ui/controls/Button';
import { PlainPage, WayOut } from '#/ui/page/PlainPage';
import { LeaveGuard } from '#/ui/unsaved/LeaveGuard';

type Props = { children: ReactNode; wayOut?: ReactNode };

/** Shows a plain page in place of what throws while it is drawn, and reports it. "Try again" draws it anew. */
export class CrashGuard extends Component<Props, { crashed: boolean }> {
  override state = { crashed: false };

  static getDerivedStateFromError = () => ({ crashed: true });

  override componentDidCatch(thrown: unknown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    crashReports.record(error).catch(() => log('a crash could not be reported'));
  }

  override render() {
    if (!this.state.crashed) return this.props.children;
    return (
      <PlainPage icon="alert-circle-outline" title="Something went wrong" text="This screen could not be shown.">
        <Button title="Try again" onPress={() => this.setState({ crashed: false })} />
        {this.props.wayOut}
      </PlainPage>
    );
  }
}

/** Lies around every screen: a crash takes one screen, and those below keep what was entered. */
export const guardedScreen = ({ children }: { children: ReactNode }) => (
  <CrashGuard wayOut={<LeaveCrashedScreen />}>
    <LeaveGuard>{children}</LeaveGuard>
  </CrashGuard>
);

function LeaveCrashedScreen() {
  const navigation = useNavigation();
  // The buttons that the screen has put into its header would outlive it.
  useLayoutEffect(() => navigation.setOptions({ headerRight: undefined }), [navigation]);
  return <WayOut look="quiet" />;
}
