/*
 * Draws a track with a filled part, dots at the start, the end and the current position, and
 * labels above and below it. Positions are calculated in layout units, so the track first has to
 * be measured; the measured width is state, and setting it renders the bar again. Later elements
 * cover earlier ones, which is how the coloured dots hide the grey ones at the same place.
 */
import { useEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * Leaving out `progress` draws 0.2, not an empty bar. The labels are optional, and the current one
 * shows only strictly between 0 and 1.
 */
type PeriodProgressBarProps = {
  /** From 0 to 1. */
  progress?: number | string;
  height?: number;
  starNodeLabel?: string; // sic
  currNodeLabel?: string;
  currNodeSubLabel?: string;
  endNodeLabel?: string;
  completeProgressColor?: string;
  completeIndicatorColor?: string;
  indicatorColor?: string;
};

/**
 * Half of this is also the container's side padding, which makes room for the halves of the end
 * dots that stick out of the track.
 */
const dotSize = px2dp(12);

/** Shows how far a loan has been repaid, from the first to the last instalment. */
export function PeriodProgressBar({ progress = 0.2, height = px2dp(5), ...props }: PeriodProgressBarProps) {
  const { currNodeLabel = '', completeProgressColor = Colors.warning4, indicatorColor = Colors.warning4 } = props;
  // Stays 0 until the first layout. The dots that depend on it wait for that, or they would
  // briefly sit at the start.
  const [width, setWidth] = useState(0);
  // Accepts numeric strings and limits the result to 0 to 1: "0.5" gives 0.5, 1.4 gives 1, -0.2
  // gives 0, and text that is not a number gives 0.
  const fraction = Math.min(1, Math.max(0, Number(progress) || 0));
  const filledWidth = width * fraction;
  // Depends on the limited value, so a change from 1.2 to 1.5 starts no animation.
  useEffect(() => {
    LayoutAnimation.configureNext(LayoutAnimation.create(200, 'linear', 'opacity'));
  }, [fraction]);

  // Centres a dot on the point `left` and on the middle of the track. With a height of 4 and a dot
  // of 12, `top` is -4, so the dot sticks out equally above and below.
  const renderNode = (left: number, backgroundColor: string) => (
    <View style={[styles.node, { left: left - dotSize / 2, top: (height - dotSize) / 2, backgroundColor }]} />
  );
  // Near the end, this label would otherwise cover the last one.
  const labelLeft = filledWidth - (fraction === 0.9 ? 7 * currNodeLabel.length : 8);
  return (
    <View style={styles.container}>
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.track, { height, borderRadius: height / 2 }]}
      >
        {renderNode(0, Colors.text2)}
        {width > 0 && renderNode(width, Colors.text2)}
        <View
          testID="filled"
          style={{ width: filledWidth, height, borderRadius: height / 2, backgroundColor: completeProgressColor }}
        />
        {renderNode(0, props.completeIndicatorColor ?? Colors.warning4)}
        {fraction > 0 && width > 0 && renderNode(filledWidth, indicatorColor)}
        <Text numberOfLines={1} style={[styles.subLabel, fraction > 0.8 ? styles.end : { left: filledWidth / 2 }]}>
          {props.currNodeSubLabel}
        </Text>
        <Text style={[styles.label, styles.start]}>{props.starNodeLabel}</Text>
        {fraction > 0 && fraction < 1 && <Text style={[styles.label, { left: labelLeft }]}>{currNodeLabel}</Text>}
        <Text style={[styles.label, styles.end]}>{props.endNodeLabel}</Text>
      </View>
    </View>
  );
}

/**
 * The labels are positioned absolutely and take up no space, so the vertical padding of 32
 * reserves room for the upper label at -25 and the lower ones at 12.
 */
const styles = StyleSheet.create({
  container: { paddingTop: 32, paddingBottom: 32, paddingHorizontal: dotSize / 2 },
  track: { backgroundColor: Colors.border1 },
  node: { position: 'absolute', width: dotSize, height: dotSize, borderRadius: dotSize / 2 },
  subLabel: { position: 'absolute', top: -25, fontSize: px2dp(24), color: Colors.warning4 },
  label: { position: 'absolute', top: 12, fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text4 },
  start: { left: -dotSize / 2 },
  end: { right: -dotSize / 2 },
});
