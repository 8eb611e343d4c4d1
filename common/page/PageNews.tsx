import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNewest } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type Renew = () => unknown;

/**
 * What a page shows may be old, for it could not be loaded anew. The reason is the platform's, or empty when no reply came.
 * Gives the way to take that back.
 */
const PageNews = createContext<((renew: Renew, reason: string) => () => void) | undefined>(undefined);

/** While there is a `fault`, the page tells that what it shows may be old: see `useRenewal`. */
export function usePageNews(fault: string | undefined, renew: Renew) {
  const tellPage = useContext(PageNews);
  const newest = useNewest(renew);
  useEffect(
    () => (fault === undefined ? undefined : tellPage?.(() => newest.current(), fault)),
    [fault, tellPage, newest],
  );
}

/** Says in place of a page's title that it may be old, as long as anything on it is; a touch tries again. */
export function PageNewsFrame({ children }: { children: ReactNode }) {
  const [old, setOld] = useState<readonly { renew: Renew; reason: string }[]>([]);
  const [tell] = useState(() => (renew: Renew, reason: string) => {
    const part = { renew, reason };
    setOld((others) => [...others, part]);
    return () => setOld((others) => others.filter((other) => other !== part));
  });
  return (
    <PageNews.Provider value={tell}>
      {children}
      {old.length > 0 && (
        <View pointerEvents="box-none" style={styles.place}>
          <Touchable
            accessibilityRole="button"
            onPress={() => old.forEach(({ renew }) => renew())}
            style={styles.notice}
          >
            <Text style={[styles.text, styles.reason]}>
              {old.find(({ reason }) => reason)?.reason ?? '网络不佳，内容可能不是最新'}
            </Text>
            <Text style={[styles.text, styles.again]}>刷新</Text>
          </Touchable>
        </View>
      )}
    </PageNews.Provider>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: px2dp(11), left: 16, right: 16, alignItems: 'center' },
  notice: {
    // A longer reason than our own would cover the header's keys.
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
