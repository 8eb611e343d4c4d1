import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, Suspense } from 'react';
import { Freeze } from 'react-freeze';
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { QVHeader } from '../header/QVHeader';
import { Loading } from '../loading/Loading';

type ScreenFrameProps = {
  /** Drawn as a header, for screens without one of their own. */
  title?: string;
  /** A tab has nowhere to go back to. */
  isTab?: boolean;
  children: ReactNode;
};

/** What a navigator draws around each screen. Covered screens stay as they are; on phones the system sees to that. */
export function ScreenFrame({ title, isTab, children }: ScreenFrameProps) {
  const covered = !useIsFocused() && Platform.OS === 'web';
  return (
    <Freeze freeze={covered}>
      <View style={styles.page}>
        {title !== undefined && (
          <SafeAreaView edges={['top']}>
            <QVHeader title={title} renderLeft={isTab ? () => null : undefined} />
          </SafeAreaView>
        )}
        <Suspense fallback={<Loading />}>{children}</Suspense>
      </View>
    </Freeze>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
