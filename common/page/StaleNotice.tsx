import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLatest } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type Refetch = () => unknown;

/**
 * Reports that a page's content may be outdated, because it could not be reloaded. The reason comes from the platform,
 * and is empty if no reply arrived. Returns a function that withdraws the report.
 */
const ReportStaleContext = createContext<((refetch: Refetch, reason: string) => () => void) | undefined>(undefined);

/** While there is a `failureReason`, the page says that its content may be outdated: see `useAutoRefetch`. */
export function useStaleNotice(failureReason: string | undefined, refetch: Refetch) {
  const reportStale = useContext(ReportStaleContext);
  const refetchRef = useLatest(refetch);
  useEffect(
    () => (failureReason === undefined ? undefined : reportStale?.(() => refetchRef.current(), failureReason)),
    [failureReason, reportStale, refetchRef],
  );
}

const NoticeContext = createContext<readonly [notice: ReactNode, setHasSlot: (hasSlot: boolean) => void]>([
  null,
  () => {},
]);

/** Shows the notice below a header that has buttons instead of a title, so that it does not cover them. */
export function StaleNoticeSlot() {
  const [notice, setHasSlot] = useContext(NoticeContext);
  useEffect(() => {
    setHasSlot(true);
    return () => setHasSlot(false);
  }, [setHasSlot]);
  return notice ? <View style={styles.slot}>{notice}</View> : null;
}

/** Covers the page's title with a notice while any content on the page may be outdated. A tap reloads that content. */
export function StaleNoticeFrame({ children }: { children: ReactNode }) {
  const [hasSlot, setHasSlot] = useState(false);
  const [staleParts, setStaleParts] = useState<readonly { refetch: Refetch; reason: string }[]>([]);
  const [reportStale] = useState(() => (refetch: Refetch, reason: string) => {
    const part = { refetch, reason };
    setStaleParts((previous) => [...previous, part]);
    return () => setStaleParts((previous) => previous.filter((other) => other !== part));
  });
  const notice = staleParts.length > 0 && (
    <Touchable
      accessibilityRole="button"
      onPress={() => staleParts.forEach(({ refetch }) => refetch())}
      style={styles.notice}
    >
      <Text style={[styles.text, styles.reason]}>
        {staleParts.find(({ reason }) => reason)?.reason ?? '网络不佳，内容可能不是最新'}
      </Text>
      <Text style={[styles.text, styles.reloadText]}>刷新</Text>
    </Touchable>
  );
  return (
    <ReportStaleContext.Provider value={reportStale}>
      <NoticeContext.Provider value={[notice, setHasSlot]}>{children}</NoticeContext.Provider>
      {notice && !hasSlot && (
        <View pointerEvents="box-none" style={styles.noticeOverTitle}>
          {notice}
        </View>
      )}
    </ReportStaleContext.Provider>
  );
}

const styles = StyleSheet.create({
  noticeOverTitle: { position: 'absolute', top: px2dp(11), left: 16, right: 16, alignItems: 'center' },
  slot: { alignItems: 'center', paddingVertical: px2dp(11) },
  notice: {
    // The platform's reason can be longer than our own text, and would cover the buttons in the header.
    maxWidth: 244,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 7,
    borderRadius: 20,
    backgroundColor: 'rgba(20,24,33,0.82)',
  },
  text: { fontSize: 13, color: '#fff' },
  reason: { flexShrink: 1 },
  reloadText: { flexShrink: 0, color: Colors.primary2 },
});
