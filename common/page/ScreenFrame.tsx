import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { CodeWait } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { QVHeader } from '../header/QVHeader';
import { Loading } from '../loading/Loading';

import { PageRoom } from './edges';
import { ErrorBoundary } from './ErrorBoundary';
import { Freeze } from './Freeze';
import { Hold } from './Hold';
import { StaleNoticeFrame } from './StaleNotice';

type ScreenFrameProps = {
  /** Drawn as a header, for screens without one of their own. */
  title?: string;
  /** A tab has nowhere to go back to, and ends at the tab bar. */
  isTab?: boolean;
  /** Around a whole page, not one of its tabs: this frame locks it while a press waits. */
  isOutermost?: boolean;
  children: ReactNode;
};

// The same one each time: a new one would have the screen drawn again with its frame.
const loading = <Loading />;

/** A covered screen stops a little later: a sheet that was just closed could not slide out of the new one's way. */
function useStopped(covered: boolean) {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    if (!covered) return;
    const timer = setTimeout(setIsSettled, 500, true);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [covered]);
  return covered && isSettled;
}

/**
 * What a navigator draws around each screen. It keeps the screen clear of the phone's edges, so that none has to know of
 * them. In browsers covered screens stay as they are. Phones go on with theirs, which costs next to nothing.
 */
export function ScreenFrame({ title, isTab, isOutermost, children }: ScreenFrameProps) {
  const covered = !useIsFocused() && Platform.OS === 'web';
  const stopped = useStopped(covered);
  const header = <QVHeader title={title} renderLeft={isTab ? () => null : undefined} />;
  return (
    <Freeze freeze={stopped}>
      <View style={[styles.page, covered && styles.covered]}>
        <PageRoom isTab={isTab}>
          {title !== undefined && header}
          <ErrorBoundary header={title === undefined && !isTab && header}>
            <StaleNoticeFrame>
              <CodeWait value={loading}>{children}</CodeWait>
            </StaleNoticeFrame>
          </ErrorBoundary>
        </PageRoom>
        {isOutermost && <Hold />}
      </View>
    </Freeze>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  covered: { visibility: 'hidden' } as object,
});
