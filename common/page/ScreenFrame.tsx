import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { ScreenFallbackContext } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { QVHeader } from '../header/QVHeader';
import { Loading } from '../loading/Loading';

import { ErrorBoundary } from './ErrorBoundary';
import { Freeze } from './Freeze';
import { PageLock } from './PageLock';
import { PageSafeArea } from './safeArea';
import { StaleNoticeFrame } from './StaleNotice';

type ScreenFrameProps = {
  /** Shown in a header, for pages without a header of their own. */
  title?: string;
  /** Whether the page is a tab. If so, it has no back button, and ends at the tab bar. */
  isTab?: boolean;
  /** Whether the frame surrounds a whole page, not one of its tabs. If so, it locks the page while a task runs. */
  isOutermost?: boolean;
  children: ReactNode;
};

// Always the same element: a new one would re-render the page whenever its frame renders.
const loadingElement = <Loading />;

/**
 * Whether a covered page has stopped rendering. It stops after a delay, so that a sheet that was just closed can still
 * slide away.
 */
function useIsFrozen(isHidden: boolean) {
  const [hasDelayPassed, setHasDelayPassed] = useState(false);
  useEffect(() => {
    if (!isHidden) return;
    const timer = setTimeout(setHasDelayPassed, 500, true);
    return () => {
      clearTimeout(timer);
      setHasDelayPassed(false);
    };
  }, [isHidden]);
  return isHidden && hasDelayPassed;
}

/** The frame that a navigator renders around each page. It keeps the page inside the safe area. */
export function ScreenFrame({ title, isTab, isOutermost, children }: ScreenFrameProps) {
  // On phones, covered pages keep running, which costs almost nothing.
  const shouldHide = !useIsFocused() && Platform.OS === 'web';
  const isFrozen = useIsFrozen(shouldHide);
  const header = <QVHeader title={title} renderLeft={isTab ? () => null : undefined} />;
  return (
    <Freeze freeze={isFrozen}>
      <View style={[styles.page, shouldHide && styles.hidden]}>
        <PageSafeArea isTab={isTab}>
          {title !== undefined && header}
          <ErrorBoundary header={title === undefined && !isTab && header}>
            <StaleNoticeFrame>
              <ScreenFallbackContext value={loadingElement}>{children}</ScreenFallbackContext>
            </StaleNoticeFrame>
          </ErrorBoundary>
        </PageSafeArea>
        {isOutermost && <PageLock />}
      </View>
    </Freeze>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  hidden: { visibility: 'hidden' } as object,
});
