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
const StaleNotice = createContext<((refetch: Refetch, reason: string) => () => void) | undefined>(undefined);

/** While there is a `failureReason`, the page says that its content may be outdated: see `useAutoRefetch`. */
export function useStaleNotice(failureReason: string | undefined, refetch: Refetch) {
  const tellPage = useContext(StaleNotice);
  const latest = useLatest(refetch);
  useEffect(
    () => (failureReason === undefined ? undefined : tellPage?.(() => latest.current(), failureReason)),
    [failureReason, tellPage, latest],
  );
}

const Notice = createContext<readonly [notice: ReactNode, place: (isPlaced: boolean) => void]>([null, () => {}]);

/** Shows the notice below a header that has buttons instead of a title, so that it does not cover them. */
export function StaleNoticeSlot() {
  const [notice, place] = useContext(Notice);
  useEffect(() => {
    place(true);
    return () => place(false);
  }, [place]);
  return notice ? <View style={styles.below}>{notice}</View> : null;
}

/** Covers the page's title with a notice while any content on the page may be outdated. A tap reloads that content. */
export function StaleNoticeFrame({ children }: { children: ReactNode }) {
  const [isPlaced, place] = useState(false);
  const [old, setOld] = useState<readonly { refetch: Refetch; reason: string }[]>([]);
  const [tell] = useState(() => (refetch: Refetch, reason: string) => {
    const part = { refetch, reason };
    setOld((previous) => [...previous, part]);
    return () => setOld((previous) => previous.filter((item) => item !== part));
  });
  const notice = old.length > 0 && (
    <Touchable accessibilityRole="button" onPress={() => old.forEach(({ refetch }) => refetch())} style={styles.notice}>
      <Text style={[styles.text, styles.reason]}>
        {old.find(({ reason }) => reason)?.reason ?? '网络不佳，内容可能不是最新'}
      </Text>
      <Text style={[styles.text, styles.again]}>刷新</Text>
    </Touchable>
  );
  return (
    <StaleNotice.Provider value={tell}>
      <Notice.Provider value={[notice, place]}>{children}</Notice.Provider>
      {notice && !isPlaced && (
        <View pointerEvents="box-none" style={styles.place}>
          {notice}
        </View>
      )}
    </StaleNotice.Provider>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: px2dp(11), left: 16, right: 16, alignItems: 'center' },
  below: { alignItems: 'center', paddingVertical: px2dp(11) },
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
  again: { flexShrink: 0, color: Colors.primary2 },
});
