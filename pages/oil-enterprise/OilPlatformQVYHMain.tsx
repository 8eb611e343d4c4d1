/*
 * Shows one tile for each kind of fuel card that the company can open. The PetroChina and Shell
 * tiles are fixed, the platform's own tile depends on a loaded account list, and the regional
 * Shell tile depends on the enterprise id in the settings. Each tile carries its own `open`
 * function, so the page only decides which tiles to show. A failed request affects just the
 * platform's tile and leaves the others usable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { settings } from '@/app/config';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { EntOilAccountHeader } from '@/business/oil';
import { BackImageOn, QVHeader, RetryButton, Text, Touchable, useHeaderInsetStyle, useServerData } from '@/common';
import { Picture, type PictureName } from '@/images';

type ServiceTileProps = {
  title: string;
  /**
   * Shown inside the coloured box, separately from `title`, which is the heading and the
   * accessibility label.
   */
  cardName: string;
  description: string;
  icon: PictureName;
  picture: PictureName;
  /**
   * Must be a hex colour with six digits, because the tile appends two digits for the opacity.
   * '#B28236' becomes '#B2823626' (about 15%) and '#B2823608' (about 3%); a colour name or a short
   * form would give an invalid gradient colour.
   */
  color: string;
  open: () => unknown;
};

/**
 * Common to both Shell tiles, which differ only in their title and in the `cur` they open with.
 */
const shellCardProps = {
  cardName: '壳牌电子油卡',
  description: '四川省内壳牌加油站均可使用',
  icon: 'iconShell',
  picture: 'iconPifaShodow', // sic
  color: '#B28236',
} as const;

/**
 * Defined outside the component, so the tiles are not rebuilt on each render. The explicit key
 * type makes a missing or misspelt tile a type error.
 */
const serviceTiles: Record<'petroChina' | 'platformStation' | 'shell' | 'regionalShell', ServiceTileProps> = {
  petroChina: {
    title: '中石油电子油卡',
    cardName: '中石油电子油卡',
    description: '云南省内所有中石油全资/自营油站均可使用',
    icon: 'iconSun',
    picture: 'iconVector',
    color: '#D2690E',
    // `OilQvyhMiddle` serves two kinds of account: 1 selects the platform's own stations and other
    // values select PetroChina.
    open: () => goTo('OilQvyhMiddle', { cur: 0 }),
  },
  platformStation: {
    title: 'Velmor电子油卡',
    cardName: 'Tarnvik电子油卡',
    description: 'Tarnvik旗下加油站均可使用',
    icon: 'iconQvor',
    picture: 'iconQvorShodow', // sic
    color: '#1A46CA',
    open: () => goTo('OilQvyhMiddle', { cur: 1 }),
  },
  shell: { ...shellCardProps, title: '壳牌电子油卡', open: () => goTo('QvyhShellEntMain', { cur: 0 }) },
  regionalShell: { ...shellCardProps, title: '壳牌电子油卡(成都)', open: () => goTo('QvyhShellEntMain', { cur: 1 }) },
};

/**
 * The whole tile is one button; the arrow is only decoration. The card name takes the tile's full
 * colour, and the gradient behind it fades from left to right.
 */
const ServiceTile = ({ title, cardName, description, icon, picture, color, open }: ServiceTileProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={open} style={styles.tile}>
    <View style={styles.titleRow}>
      <Picture name={icon} />
      <Text style={styles.title}>{title}</Text>
      <Picture name="iconRightBlack" />
    </View>
    <LinearGradient
      colors={[`${color}26`, `${color}08`]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.box}
    >
      <View style={styles.texts}>
        <Text style={[styles.cardName, { color }]}>{cardName}</Text>
        <Text style={styles.smallText}>{description}</Text>
      </View>
      <Picture name={picture} size={px2dp(96)} />
    </LinearGradient>
  </Touchable>
);

/** Lets the user select which type of company fuel card to manage. */
export const OilPlatformQVYHMain = observer(function OilPlatformQVYHMain() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const headerInset = useHeaderInsetStyle();
  // Requested only to find out whether at least one account exists. An empty list hides the
  // platform's tile, whereas a failure without data shows a retry row in its place.
  const { data, failed, reload } = useServerData(api.energy.queryAccountList, {});
  // The first check matters when both ids are missing: undefined equals undefined, and the
  // regional tile would appear for everyone.
  const hasRegionalShellAccount = Boolean(enterpriseId) && enterpriseId === settings.regionalShellEnterpriseId;

  return (
    <View style={[styles.page, headerInset]}>
      <EntOilAccountHeader />
      <QVHeader renderLeft={() => <BackImageOn icon="white" />} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <Picture name="qvyhTextNew" />
          <Text style={styles.subtitle}>提供多种用油服务</Text>
        </View>
        <ServiceTile {...serviceTiles.petroChina} />
        {data?.list?.length ? <ServiceTile {...serviceTiles.platformStation} /> : null}
        {failed && !data ? (
          <View style={styles.failureRow}>
            <Text style={styles.smallText}>部分油卡加载失败</Text>
            <RetryButton onRetry={reload} />
          </View>
        ) : null}
        <ServiceTile {...serviceTiles.shell} />
        {hasRegionalShellAccount ? <ServiceTile {...serviceTiles.regionalShell} /> : null}
      </ScrollView>
    </View>
  );
});

/**
 * The header is transparent and has no border, so that the account header drawn before it stays
 * visible behind it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0, backgroundColor: 'transparent' },
  content: { gap: px2dp(24), padding: px2dp(24), paddingBottom: px2dp(60) },
  heading: { gap: px2dp(12), paddingHorizontal: px2dp(16), paddingTop: px2dp(20), paddingBottom: px2dp(40) },
  subtitle: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text1 },
  failureRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(16) },
  tile: { gap: px2dp(20), padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  title: { flex: 1, fontSize: px2dp(34), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  box: { flexDirection: 'row', alignItems: 'center', padding: px2dp(24), borderRadius: px2dp(16) },
  texts: { flex: 1, gap: px2dp(8) },
  cardName: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold' },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
});
