/*
 * Draws a fixed card from the `steps` table, with an arrow between neighbouring steps. It takes no
 * props and holds no state, so a change to the table is enough to change the card.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * The order here is the order on screen. The text is also the React key, so it must be unique.
 * Each step but the first is preceded by an arrow, so four entries give three arrows.
 */
const steps: [text: string, icon: PictureName][] = [
  ['提交估价', 'iconFillBlack'],
  ['等待评估', 'iconValuationBlack'],
  ['线上报价', 'iconQuotationBlack'],
  ['到店成交', 'iconDealBlack'],
];

/** Explains in four steps how a truck is sold. */
export const SaleProcess = () => (
  <View style={styles.card}>
    <Text style={styles.title}>卖车流程与指南</Text>
    <View style={styles.steps}>
      {steps.map(([text, icon], index) => (
        <Fragment key={text}>
          {index ? <Picture name="iconLineRight" size={px2dp(32)} style={styles.arrow} /> : null}
          <View style={styles.step}>
            <Picture name={icon} />
            <Text style={styles.text}>{text}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  </View>
);

/**
 * A `Fragment` adds no view, so `space-between` spreads steps and arrows as seven separate items.
 * The arrow's top margin lowers it from the top edge of the row.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  steps: { flexDirection: 'row', justifyContent: 'space-between', marginTop: px2dp(28) },
  step: { alignItems: 'center', gap: px2dp(12) },
  arrow: { marginTop: px2dp(22) },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
});
