/*
 * Shows a pair of large buttons that lead to the release form or the statistics page. The buttons
 * are plain data, built once when the module loads and grouped by the place where the bar is used.
 * The component picks a group and puts the same login and company checks in front of each button's
 * `open`.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Icon } from '@/ui-kit';

/**
 * `text` is also the React key, so the buttons within one variant need different texts.
 */
type PublishBarButton = { text: string; icon: 'base-icon-plus-circle-fill' | 'qvor-icon-statistics'; open: () => void };

const createReleaseButton = (text: string, sourceType: number): PublishBarButton => ({
  text,
  icon: 'base-icon-plus-circle-fill',
  // The form receives the source type from here: 1 from the button "普通货运", 2 from "公铁联运".
  open: () => goTo('SupplySharingReleaseSource', { sourceType }),
});
const statisticsButton: PublishBarButton = {
  text: '信息统计',
  icon: 'qvor-icon-statistics',
  open: () => goTo('SupplySharingPublishSourceSummary'),
};
/**
 * The keys of this object are the permitted values of the `variant` prop, so a new group becomes
 * available to callers by adding it here.
 */
const buttonsByVariant = {
  tab: [createReleaseButton('普通货运', 1), statisticsButton],
  list: [createReleaseButton('普通货运', 1), createReleaseButton('公铁联运', 2)],
};

/**
 * Buttons to publish a new source or see the statistics. Users who aren't logged in are asked to log in first, and
 * users without a company to join one.
 */
export function PublishBar({ variant }: { variant: keyof typeof buttonsByVariant }) {
  // The checks run on tap, not on render, so the buttons look the same for every user. The order
  // matters: the company is only checked once the login check has passed, and `open` only runs
  // after both.
  const { authorityStore } = useStore();
  return (
    <View style={styles.bar}>
      {buttonsByVariant[variant].map(({ text, icon, open }, index) => (
        <Touchable
          key={text}
          accessibilityRole="button"
          onPress={() => !authorityStore.haveNoLogin() && !authorityStore.haveNoEnterprise() && open()}
          style={[styles.button, index > 0 && styles.secondButton]}
        >
          <Icon name={icon} size={36} color={Colors.fill1} />
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The second button's style comes later in the style array, so its colour replaces the primary
 * one.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: {
    flex: 1,
    height: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
    borderRadius: px2dp(42),
    backgroundColor: Colors.primary4,
  },
  secondButton: { backgroundColor: Colors.warning4 },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text1 },
});
