import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDialogOpen, useKeyGuard, useNoSwipeBack } from '@/app/host';
import { type Held, msg, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Spinner } from '../loading/Loading';
import { DialogCard } from '../overlays/DialogCard';
import { TopLayer } from '../overlays/TopLayer';

/** The works for which this page waits. */
function useHeld() {
  const navigation = useNavigation();
  const [held, setHeld] = useState<Held[]>([]);
  useEffect(() => {
    async function take(one: Held) {
      // Who has set it going may go back, or on, right after.
      await Promise.resolve();
      if (!navigation.isFocused()) return;
      setHeld((others) => [...others, one]);
      const end = () => setHeld((others) => others.filter((other) => other !== one));
      one.work.then(end, end);
    }
    msg.on('app:hold', take);
    return () => msg.off('app:hold', take);
  }, [navigation]);

  function giveUp() {
    held.forEach(({ givenUp }) => givenUp.abort());
    setHeld([]);
  }
  return { isHeld: held.length > 0, giveUp };
}

function useLater(milliseconds: number) {
  const [isLater, setIsLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLater, milliseconds, true);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isLater;
}

function HoldLayer({ onLeave }: { onLeave: () => void }) {
  const isSlow = useLater(500);
  const mayLeave = useLater(10_000);
  const [isAsking, setIsAsking] = useState(false);
  useNoSwipeBack();
  const refuse = () => (mayLeave ? setIsAsking(true) : tip('正在处理，请稍候'));
  useKeyGuard(true, refuse);
  return (
    <>
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel="正在处理"
        onStartShouldSetResponder={() => true}
        onResponderGrant={refuse}
        style={styles.layer}
      >
        {isSlow && (
          <View style={styles.spinner}>
            <Spinner size={32} />
          </View>
        )}
      </View>
      {isAsking && (
        <TopLayer>
          <View style={[styles.layer, styles.dimmed]}>
            <DialogCard
              title="仍在处理"
              buttons={[
                { text: '离开', onClick: onLeave },
                { text: '继续等待', onClick: () => setIsAsking(false), primary: true },
              ]}
            >
              <Text style={styles.text}>网络较慢，还没有收到结果。离开后请先查看记录，确认没有成功再重新提交。</Text>
            </DialogCard>
          </View>
        </TopLayer>
      )}
    </>
  );
}

/** Lies over a page while a press on it waits for the platform, so that nobody leaves or sends again unknowingly. */
export function Hold() {
  const { isHeld, giveUp } = useHeld();
  const navigation = useNavigation();
  const { key } = useRoute();
  // Its work may have opened the next page, which nothing holds.
  const isInFront = useIsFocused();
  // Then it is the user who is waited for.
  const isAsked = useDialogOpen();
  if (!isHeld || !isInFront || isAsked) return null;

  function leave() {
    giveUp();
    // Where nothing lies below, the page begins anew: its buttons would wait for ever.
    if (navigation.canGoBack()) msg.emit('router: back', { key });
    else msg.emit('router: refresh');
    msg.emit('app:givenUp');
  }
  return <HoldLayer onLeave={leave} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.45)' },
  spinner: { padding: 20, borderRadius: 12, backgroundColor: Colors.fill1, boxShadow: '0 2px 12px rgba(0,0,0,0.15)' },
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
