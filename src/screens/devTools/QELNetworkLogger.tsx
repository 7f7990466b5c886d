/*
 * Lists the logged requests and keeps the list current while the page is open. The log itself
 * lives in the requestLog service; the page subscribes to it, draws a LogEntry per request and can
 * clear it. An entry shows a one-line summary, and a press unfolds the full record as JSON.
 */
import { useState, useSyncExternalStore } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useIosAnnouncement } from '@/hooks/useIosAnnouncement';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { clearRequestLog, type LoggedRequest, loggedRequests, onRequestLogged } from '@/services/requestLog';
import { envswitchstyles } from '@/styles/devTools';
import { useTheme } from '@/theme/ThemeProvider';

/** The latest requests and answers. */
export const QELNetworkLogger = () => {
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  const { t } = useTranslation();
  // Both icons of the top bar report to one handler: 'remove-icon' clears the log, any other icon
  // goes back.
  const { backHandler } = useNavigations();
  // React compares the results of loggedRequests by identity, so it must return the same array
  // until the log changes; a new array on each call would make the page render without end.
  const requests = useSyncExternalStore(onRequestLogged, loggedRequests);
  // The note is empty as soon as there is a request. The view with aria-live stays mounted either
  // way, so that a screen reader can notice the text appearing in it after the log is cleared.
  const note = requests.length ? '' : 'No requests';
  useIosAnnouncement(note, note);
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t('envSwith.networkLogger')}
        leftIcon="arrow-left"
        rightIcon="remove-icon"
        rightAccessibilityLabel="Clear log"
        onIconClick={(icon) => (icon === 'remove-icon' ? clearRequestLog() : backHandler())}
      />
      <FlatList
        data={requests}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <LogEntry request={item} />}
        ListHeaderComponent={<View aria-live="polite">{!!note && <QELText style={styles.text}>{note}</QELText>}</View>}
        ListFooterComponent={BottomInset}
        contentContainerStyle={styles.content}
      />
    </View>
  );
};

const LogEntry = ({ request }: { request: LoggedRequest }) => {
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  // Each entry keeps its own state, so several can be open at once. FlatList may unmount rows far
  // outside the visible part, and such a row is closed again when it comes back.
  const [isOpen, setOpen] = useState(false);
  // The summary cuts scheme and host off the address and begins at the path; the unfolded record
  // has the whole address. While answer is not set, the summary shows "…" and JSON.stringify
  // leaves the key out.
  const { method, address, answer, startedAt, headers, body } = request;
  // Status 0 counts as failed along with everything from 400 up: 404 is marked, 302 is not. A
  // request still waiting for its answer is not marked.
  const isFailed = answer && (answer.status === 0 || answer.status >= 400);
  return (
    <View style={styles.call}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.summary, pressed && styles.pressed]}
      >
        <QELText style={styles.address}>{`${method} ${address.replace(/^\w+:\/\/[^/]+/, '')}`}</QELText>
        <QELText style={[styles.fact, isFailed && styles.wrong]}>
          {`${new Date(startedAt).toLocaleTimeString()} · ${answer ? `${answer.status} · ${answer.milliseconds} ms` : '…'}`}
        </QELText>
      </Pressable>
      {isOpen && <QELText style={styles.record}>{JSON.stringify({ address, headers, body, answer }, null, 2)}</QELText>}
    </View>
  );
};
