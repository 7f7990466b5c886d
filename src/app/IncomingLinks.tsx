import { Suspense } from 'react';
import { closeOpenSheets } from '@/hooks/openSheets';
import { useSheet } from '@/hooks/useSheet';
import { lazyScreen } from './lazyScreen';
import { useIncomingLinks } from './useIncomingLinks';

const LeaveSignUp = lazyScreen(() => import('./features/signIn').then((m) => m.LeaveSignUp));

/** Follows links and pressed messages. Asks first if that would close a sign-up with everything typed so far. */
export const IncomingLinks = () => {
  const sheet = useSheet<{ follow: () => void }>();
  useIncomingLinks(async (follow) => {
    if (!sheet.isOpen.current) await closeOpenSheets();
    void sheet.show({ follow });
  });
  const { shown } = sheet;
  return (
    shown && (
      <Suspense>
        <LeaveSignUp modal={sheet.modal} leave={() => void sheet.close().then(shown.follow)} />
      </Suspense>
    )
  );
};
