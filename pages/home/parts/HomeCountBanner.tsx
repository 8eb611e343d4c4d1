/*
 * Turns the unread counts of message groups into carousel slides, each of which opens its group
 * when tapped. The groups come from the caller and the look of a slide from a table in this
 * module, joined by group code. The banner keeps no state of its own, so new `groups` are enough
 * to update it.
 */
import { StyleSheet, View } from 'react-native';

import { openMessageGroup } from '@/app/live/openMessage';
import type { MessageGroup } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { QVCarousel } from '@/common/viewers/QVCarousel';
import { Picture, type PictureName } from '@/images';
import { Icon } from '@/ui-kit';

type SlideContent = { color: string; tag: PictureName; title: string };

/**
 * Also decides which groups can appear: a code without an entry gets no slide. `color` must be a
 * six-digit hex value, because the slide appends two alpha digits to it: `14` gives a background
 * of about 8% opacity, and `66` a border of 40%.
 */
const slideContentsByGroupCode: Record<string, SlideContent | undefined> = {
  soure: { color: Colors.primary4, tag: 'qyyhAgencySourceTag', title: '新货源提醒' }, // sic
  '4': { color: '#6671E7', tag: 'qyyhAgencyShenpiTag', title: '审批消息' },
  YCCL: { color: '#FF8916', tag: 'qyyhAgencyErrorTag', title: '异常预警' },
};

/** Shows what the company still has to deal with, one line at a time. Shows nothing if there is nothing left to do. */
export function HomeCountBanner({ groups }: { groups: MessageGroup[] }) {
  // Slides keep the order of `groups`, not of the table. For example, `YCCL` with 2 unread, `4`
  // with 0 and an unlisted code with 5 give one slide, for `YCCL`.
  const slides = groups.flatMap(({ groupCode = '', notReadCount = 0 }) => {
    const slideContent = slideContentsByGroupCode[groupCode];
    return slideContent && notReadCount > 0 ? [{ groupCode, notReadCount, ...slideContent }] : [];
  });
  // Returning here also drops the banner's margin, so no gap is left.
  if (!slides.length) return null;
  return (
    <View style={styles.banner}>
      {/* Remount the carousel when the slides change. Otherwise, it could stay on a slide that no longer exists. */}
      <QVCarousel key={slides.map(({ groupCode }) => groupCode).join()} direction="vertical" autoplay>
        {slides.map(({ groupCode, notReadCount, color, tag, title }) => (
          <Touchable
            key={groupCode}
            accessibilityRole="button"
            onPress={() => openMessageGroup(groupCode)}
            style={[styles.slide, { backgroundColor: `${color}14`, borderColor: `${color}66` }]}
          >
            <Picture name={tag} height={px2dp(36)} />
            <Text numberOfLines={1} style={styles.text}>
              你有 <Text style={{ color }}>{notReadCount}</Text> 条{title}，请及时关注
            </Text>
            <Icon name="base-icon-chevron-right" size={28} color={color} />
          </Touchable>
        ))}
      </QVCarousel>
    </View>
  );
}

/**
 * The banner and a slide have the same height, so one slide fills the box exactly. Change both
 * together.
 */
const styles = StyleSheet.create({
  banner: {
    height: px2dp(72),
    marginHorizontal: px2dp(24),
    marginBottom: px2dp(24),
    borderRadius: px2dp(12),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  slide: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(20),
    borderWidth: 1,
    borderRadius: px2dp(12),
  },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text6 },
});
