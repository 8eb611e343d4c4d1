/*
 * Combines the shared source card with a grab button. Tapping the card opens the details and hands
 * over the record, while the button first awaits the fence check and goes on to the submit page
 * only if that passes. Whether the source is open decides both if the button reacts and how it
 * looks.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { isOpenSource, SourceCard, type SourceRecord } from '@/business/source';
import { Button } from '@/common';

import { checkElectricFence } from '../grab';

/** Shows a cargo source in the drivers' hall. Drivers at the loading place can grab the source with one tap. */
export function DriverSourceCard({ detail }: { detail: SourceRecord }) {
  // The submit page's route needs both addresses as strings, so undefined ones get a default. Such
  // defaults don't replace null.
  const { id, startAddress = '', endAddress = '' } = detail;
  const isOpen = isOpenSource(detail);

  async function openSubmitPage() {
    if (await checkElectricFence(detail)) goTo('SubmitCar', { itemSource: detail, startAddress, endAddress });
  }
  return (
    <SourceCard
      source={detail}
      remainingCountColor={Number(detail.carQuotaSurplus) <= 5 ? Colors.danger4 : Colors.text6}
      onClick={() => goTo('DriverSourceDetail', { id, item: detail })}
      buttons={
        <View style={styles.grabButton}>
          {isOpen ? <LinearGradient colors={['#FC891E', '#FA642A']} style={StyleSheet.absoluteFill} /> : null}
          <Button.Submit
            text="立即抢单"
            disabled={!isOpen}
            onClick={openSubmitPage}
            boxStyle={[styles.button, !isOpen && styles.closedButton]}
            btnTextStyle={[styles.text, !isOpen && styles.closedText]}
          />
        </View>
      }
    />
  );
}

/**
 * The gradient lies behind the button, so the open button must stay transparent. `overflow:
 * 'hidden'` clips the gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  grabButton: { width: px2dp(152), height: px2dp(64), borderRadius: px2dp(32), overflow: 'hidden' },
  button: { width: '100%', height: '100%', backgroundColor: 'transparent' },
  closedButton: { backgroundColor: '#E5E5E5' },
  text: { fontSize: px2dp(26), fontWeight: 'bold' },
  closedText: { color: Colors.text3 },
});
