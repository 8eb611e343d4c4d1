import { createContext, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type Renew = () => unknown;

/** What a page shows may be old, for it could not be loaded anew. Gives the way to take that back. */
export const PageNews = createContext<((renew: Renew) => () => void) | undefined>(undefined);

/** Says in place of a page's title that it may be old, as long as anything on it is; a touch tries again. */
export function PageNewsFrame({ children }: { children: ReactNode }) {
  const [old, setOld] = useState<readonly Renew[]>([]);
  const [tell] = useState(() => (renew: Renew) => {
    setOld((others) => [...others, renew]);
    return () => setOld((others) => others.filter((other) => other !== renew));
  });
  const { top } = useSafeAreaInsets();
  return (
    <PageNews.Provider value={tell}>
      {children}
      {old.length > 0 && (
        <View pointerEvents="box-none" style={[styles.place, { top: top + px2dp(11) }]}>
          <Touchable accessibilityRole="button" onPress={() => old.forEach((renew) => renew())} style={styles.notice}>
            <Text style={styles.text}>网络不佳，内容可能不是最新</Text>
            <Text style={[styles.text, styles.again]}>刷新</Text>
          </Touchable>
        </View>
      )}
    </PageNews.Provider>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  notice: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 7,
    borderRadius: 20,
    backgroundColor: 'rgba(20,24,33,0.82)',
  },
  text: { fontSize: 13, color: '#fff' },
  again: { color: Colors.primary2 },
});
