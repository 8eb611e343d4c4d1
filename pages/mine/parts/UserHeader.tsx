/*
 * Reads the user from the user store, turns the role and modCode into two pictures, and sends taps
 * on to other pages. Whether there is a tokenId decides both which name is shown and where the
 * avatar leads, while a tap on the name leaves that decision to the authority store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { isDriver, isEnterprise, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Image, Text, Touchable } from '@/common';
import { imageAssets, Picture, type PictureName } from '@/images';

/**
 * Both pictures are chosen in one place, so that the switch button and the identity icon follow
 * the same rule.
 */
type IdentityPictures = { switchPicture: PictureName; identityPicture: PictureName };

/**
 * The order of the checks matters: a driver gets the driver pictures whatever modCode says, and
 * the last line catches every combination that the checks above it don't.
 */
function getIdentityPictures(role: string, modCode: string): IdentityPictures {
  if (isDriver(role)) return { switchPicture: 'iconRoleSwitch02', identityPicture: 'iconDriverNormal' };
  // The modCode counts only for an enterprise role. With 'cargoOwner' it gives 'iconRoleSwitch03';
  // with another value the same role falls through to 'iconRoleSwitch01'.
  if (isEnterprise(role) && modCode === 'cargoOwner')
    return { switchPicture: 'iconRoleSwitch03', identityPicture: 'iconGoodsSecBlue' };
  return { switchPicture: 'iconRoleSwitch01', identityPicture: 'iconCompanySecOrange' };
}

/** Shows the user's name, company and identity, with a button to switch to another identity. */
export const UserHeader = observer(function UserHeader() {
  const { userStore, authorityStore } = useStore();
  const { tokenId, userBaseInfo, enterpriseName, role, modCode, isWholesale, isRealName } = userStore;
  const { avatarId, nickName, name } = userBaseInfo;
  // Also worked out for wholesale users, for whom neither picture is shown: the switch button is
  // left out and 'iconWaterGreen' takes the place of the identity picture.
  const pictures = getIdentityPictures(role, modCode);

  // For a user with a token, the name falls back from nickName to name to '--', and || skips empty
  // strings as well as missing values. The default avatar depends on avatarId alone, not on the
  // token.
  return (
    <View style={styles.header}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="个人信息"
        onPress={() => goTo(tokenId ? 'UserInfo' : 'LoginView')}
      >
        <Image
          source={avatarId ? { uri: fileUrlOf(avatarId, 240) } : imageAssets.avatarDefault}
          width={px2dp(120)}
          height={px2dp(120)}
          style={styles.avatar}
        />
      </Touchable>
      <View style={styles.textColumn}>
        <View style={styles.row}>
          <Touchable onPress={() => authorityStore.goToAndLogin()} style={styles.nameBox}>
            <Text numberOfLines={1} style={styles.name}>
              {tokenId ? nickName || name || '--' : '请登录'}
            </Text>
            <Picture name={isRealName ? 'iconIdcardBlue' : 'iconIdcardGray'} size={px2dp(40)} />
          </Touchable>
          {!isWholesale && (
            <Touchable accessibilityRole="button" accessibilityLabel="切换身份" onPress={() => goTo('JoinSelectEntry')}>
              <Picture name={pictures.switchPicture} height={px2dp(48)} />
            </Touchable>
          )}
          <Picture
            name={isWholesale ? 'iconWaterGreen' : pictures.identityPicture}
            size={px2dp(64)}
            style={styles.identity}
          />
        </View>
        <Text numberOfLines={1} style={styles.enterprise}>
          {enterpriseName}
        </Text>
      </View>
    </View>
  );
});

/**
 * The name may shrink, so a long one is cut to a single line and leaves room for the ID card icon
 * beside it.
 */
const styles = StyleSheet.create({
  header: { height: px2dp(232), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(8) },
  avatar: { width: px2dp(120), height: px2dp(120), borderRadius: px2dp(60), overflow: 'hidden' },
  textColumn: { flex: 1, marginLeft: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center' },
  nameBox: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  name: { flexShrink: 1, fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  enterprise: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  identity: { marginLeft: px2dp(12) },
});
