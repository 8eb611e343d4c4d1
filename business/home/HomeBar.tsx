/*
 * Renders the bar with the current company on the left and, depending on the variant and the
 * user's `modCode`, the message and scanner buttons on the right. The company, login state and
 * unread count are read from the stores while rendering, so the observer updates the bar when they
 * change. Taps are passed on: the company opens the drawer with the page's `drawerActions`, and
 * the buttons navigate through `authorityStore.goToAndLogin`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { QVBadge, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { ScrollingHeader } from './HomeFrame';
import { type EnterpriseDrawerCallbacks, openEnterpriseDrawer } from './openEnterpriseDrawer';

/**
 * `label` is read out by screen readers, as the button shows only an icon. `count` is optional,
 * and the badge is hidden at 0, so the scanner button leaves it out.
 */
type ToolButtonProps = { icon: PictureName; label: string; onPress: () => void; count?: number; isBoxed?: boolean };

const ToolButton = ({ icon, label, onPress, count = 0, isBoxed }: ToolButtonProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.tool}>
    <View style={[styles.icon, isBoxed && styles.box]}>
      <Picture name={icon} size={px2dp(40)} />
      <QVBadge value={count} show={count > 0} style={isBoxed ? styles.boxedBadge : styles.badge} />
    </View>
  </Touchable>
);

type HomeBarProps = {
  /** The appearance of the bell and the scanner button. Users of partner companies (合作企业) never see these buttons. */
  toolsVariant?: 'boxed' | 'plain' | 'none';
  /**
   * Passed on unchanged to the drawer, for pages that handle leaving or joining a company
   * themselves.
   */
  drawerActions?: EnterpriseDrawerCallbacks;
};

/**
 * The top row of every home page, with the current company, the messages and the scanner. A tap on the company opens
 * the list of the user's companies.
 */
export const HomeBar = observer(function HomeBar({ toolsVariant = 'boxed', drawerActions }: HomeBarProps) {
  const { userStore, authorityStore, messageCenterStore } = useStore();
  // Without a `tokenId` the bar asks the user to log in instead of showing a company name, but the
  // tap still calls `openEnterpriseDrawer`.
  const { tokenId, enterpriseName, modCode } = userStore;
  // Shared by both buttons so that they look alike. Only "boxed" gives them a background; "plain"
  // shows the bare icons, and for "none" the value is not used.
  const variantProps = { isBoxed: toolsVariant === 'boxed' };
  return (
    <ScrollingHeader>
      <View style={styles.bar}>
        <Touchable
          accessibilityRole="button"
          onPress={() => openEnterpriseDrawer(drawerActions)}
          style={styles.enterprise}
        >
          <Picture name="iconCompanyBlue" size={px2dp(40)} />
          <Text numberOfLines={1} style={styles.name}>
            {tokenId ? enterpriseName : '请登录'}
          </Text>
          <Picture name="iconDownBlack" size={px2dp(28)} />
        </Touchable>
        {toolsVariant !== 'none' && modCode !== 'businessPlat' ? (
          <>
            <ToolButton
              {...variantProps}
              icon="iconBellBlack"
              label="消息"
              count={messageCenterStore.allCountNotReadMessage}
              onPress={() => authorityStore.goToAndLogin('MessageCenter')}
            />
            <ToolButton
              {...variantProps}
              icon="iconScanCodeBlack"
              label="扫一扫"
              onPress={() => authorityStore.goToAndLogin('QRCodeScanCAV')}
            />
          </>
        ) : null}
      </View>
    </ScrollingHeader>
  );
});

/**
 * The company area takes the width that the buttons leave. Its name may shrink but does not grow,
 * so a long name is cut to one line while the arrow stays right behind a short one. The badge sits
 * further out on a boxed icon, at the corner of the box rather than close to the icon.
 */
const styles = StyleSheet.create({
  bar: { height: px2dp(104), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  enterprise: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center' },
  name: {
    flexShrink: 1,
    marginHorizontal: px2dp(12),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  // The touch area is wider than the icon, for users who wear gloves.
  tool: { height: '100%', justifyContent: 'center', paddingLeft: px2dp(24) },
  icon: { width: px2dp(64), height: px2dp(64), alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  badge: { top: px2dp(2), right: -px2dp(4) },
  boxedBadge: { top: -px2dp(8), right: -px2dp(12) },
});
