/*
 * Draws a slowly turning circle above a text about the dispatch queue. A position above 0 is shown
 * as the number of vehicles ahead, so 3 reads 您前面还有 3 辆…; with 0 nobody is counted and the text
 * only asks for patience.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { RotatingView } from '@/common/loading/RotatingView';
import { Picture } from '@/images';

/** Shows the driver's place in the queue for dispatch. */
export const DispatchQueueView = ({ queuePosition }: { queuePosition: number }) => (
  <View style={styles.container}>
    <RotatingView secondsPerTurn={4}>
      <Picture name="iconCircleLoadingGray" size={px2dp(152)} />
    </RotatingView>
    <Text style={styles.text}>
      {queuePosition > 0 ? (
        <>
          您前面还有<Text style={styles.number}>{` ${queuePosition} `}</Text>辆同路线车辆等待配货
        </>
      ) : (
        '正在为您配货，请您耐心等待'
      )}
    </Text>
  </View>
);

/**
 * The circle, the gap and one line of text take 152 + 40 + 44 = 236 of the 408 units.
 */
const styles = StyleSheet.create({
  container: { height: px2dp(408), alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: px2dp(40), fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text4 },
  number: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.primary4 },
});
