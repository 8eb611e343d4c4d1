/*
 * Renders a pressable tile that switches on whether there is a file id. With one, it loads the
 * stored photo, and the badge may offer to replace it; without one, it shows the example and
 * either a camera icon or a label. Pressing hands the current file id to the caller, which does
 * the actual replacing and passes the new id back in.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { DocumentPhoto } from './DocumentPhoto';
import { ExamplePicture, type ExamplePictureName } from './ExamplePicture';
import { RetakeBadge } from './RetakeBadge';

export type CertiImageItemProps = {
  /**
   * The name of this page of the certificate. Screen readers read it aloud; with `isTitled`, it is also shown on the
   * photo or example.
   */
  title: string;
  /**
   * Gets the current file id, or an empty string if there is no photo. Without this callback the
   * tile is disabled, and an empty tile is labelled as an example instead of showing the camera.
   */
  selectImg?: (fileId: string) => unknown;
  /** File id of the photo. */
  type?: string;
  exempleImg: ExamplePictureName; // sic
  /** "edit" and "update" offer to replace the photo. */
  addType?: string;
  /**
   * Gives the tile a thick red frame and turns the retake badge red.
   */
  isOutDate?: boolean;
  /**
   * Adds a bar with the title along the bottom, which stays when there is a photo. The retake
   * badge then moves to the top corner.
   */
  isTitled?: boolean;
  /**
   * Applied last, so it overrides the tile's own size and frame.
   */
  style?: StyleProp<ViewStyle>;
};

/** One page of a certificate: its photo, or an example until there is a photo. */
export function CertiImageItem({ title, selectImg, type = '', exempleImg, addType, ...props }: CertiImageItemProps) {
  const { isOutDate, isTitled } = props;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title}
      disabled={!selectImg}
      onPress={() => selectImg?.(type)}
      style={[styles.card, isOutDate && styles.outdated, props.style]}
    >
      {type ? (
        <DocumentPhoto uri={fileUrlOf(type, 202)} />
      ) : (
        <View style={styles.example}>
          <ExamplePicture name={exempleImg} />
        </View>
      )}
      {type && !isTitled ? null : (
        <View style={[styles.overlay, isTitled && styles.titleBar]}>
          {type ? null : selectImg ? (
            <Picture name="iconCamera" color={isTitled ? Colors.text1 : undefined} size={px2dp(32)} />
          ) : (
            <Text style={styles.exampleLabel}>示例</Text>
          )}
          {isTitled ? <Text style={styles.title}>{title}</Text> : null}
        </View>
      )}
      <RetakeBadge addType={addType} fileId={type} isOutDate={isOutDate} isTitled={isTitled} />
    </Touchable>
  );
}

/**
 * titleBar comes after overlay in the style list and resets its offsets and corners, which
 * stretches the small corner chip into a bar across the full width.
 */
const styles = StyleSheet.create({
  card: {
    width: px2dp(330),
    height: px2dp(210),
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border2,
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  outdated: { borderWidth: px2dp(4), borderStyle: 'solid', borderColor: Colors.danger4 },
  example: { flex: 1, padding: px2dp(10) },
  overlay: {
    position: 'absolute',
    right: px2dp(8),
    bottom: px2dp(8),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
    padding: px2dp(8),
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  titleBar: { left: 0, right: 0, bottom: 0, borderRadius: 0, backgroundColor: 'rgba(26,70,202,0.72)' },
  exampleLabel: { fontSize: px2dp(22), color: Colors.text3 },
  title: { fontSize: px2dp(24), color: Colors.text1 },
});
