/*
 * Offers the kinds of fuel cards and lets the driver go on only if they hold a card of the tapped
 * kind. `cardsReply` keeps the last reply requested by the page itself and only controls what is
 * drawn: the second tile and the failure row. A tap ignores it and makes a new request through
 * `openRefuelPage` or `openShellStations`. The page reloads on focus until a request has
 * succeeded, and `retry` repeats the request on demand.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip, useReloadOnFocus, withoutErrorTip } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { bizComponents, Button, RetryButton, Text, Touchable, useGuardedPress, useHeaderInsetStyle } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type CardKind, identityUnverifiedMessage, loadDriverCards, showCardsFailure } from './records';

type CardKindTileProps = {
  title: string;
  description: string;
  icon: PictureName;
  /**
   * Must be a hex colour with six digits, because the gradient appends two more for the opacity:
   * '#E59A00' becomes '#E59A0026' (about 15%) and fades to '#E59A000A' (about 4%). A colour name
   * or a short hex form would produce an invalid colour.
   */
  color: string;
  /**
   * The handlers end in different calls, such as a navigation or a message box, and the tile
   * doesn't read their results.
   */
  onOpen: () => Promise<unknown>;
};

/** Shows one type of fuel card. The user can tap anywhere on it, not only on its button. */
function CardKindTile({ title, description, icon, color, onOpen }: CardKindTileProps) {
  // The tile and its button use the same `press`, so one guard covers both.
  const { press } = useGuardedPress(onOpen);
  return (
    <Touchable onPress={press} style={styles.card}>
      <View style={[styles.colorBar, { backgroundColor: color }]} />
      <Picture name={icon} size={px2dp(72)} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <LinearGradient
          colors={[`${color}26`, `${color}0A`]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.descriptionBox}
        >
          <Text style={[styles.description, { color }]}>{description}</Text>
        </LinearGradient>
      </View>
      <Button.Submit text="去使用" onClick={press} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
    </Touchable>
  );
}

const showNoCardsMessage = () =>
  showMessageBox({
    title: '提示',
    text: '您暂无油卡，请联系企业管理员开通油卡账户~',
    okText: '确定',
    cancelText: '取消',
    isClickBg: false,
  });

/** Refetches the cards on each tap, because a company may have issued a card since the page opened. */
async function openRefuelPage(kind: CardKind) {
  const { success, msg, data: cards } = await loadDriverCards();
  // A failure must end here. Otherwise, the driver could be told that they have no cards when that
  // isn't known.
  if (!success) return showCardsFailure(msg);
  // Kind 0 is falsy and selects the PetroChina cards, and kind 1 selects the platform's. With two
  // PetroChina cards and no others, kind 0 opens the next page and kind 1 shows the message that
  // there are no cards.
  const cardsOfKind = kind ? cards.platformStation : cards.petroChina;
  return cardsOfKind.length ? goTo('OilPlatformQVAddOilDriver', { current: kind }) : showNoCardsMessage();
}

/**
 * These cards come from a different endpoint than the other two kinds, so this check works even if
 * `loadDriverCards` fails. That is why the tile for it doesn't depend on `cardsReply`.
 */
async function openShellStations() {
  const reply = await api.energy.queryUserAccountList({});
  if (!reply.success) return tip(reply.msg);
  // A successful reply without data is treated like an empty list.
  return reply.data?.length ? goTo('QvyhSriverShellMain') : showNoCardsMessage();
}

/** The start page for refuelling, where the driver selects a type of fuel card. */
export function OilPlatformQVAddOil() {
  const headerInset = useHeaderInsetStyle();
  // Undefined until the first reply arrives. The failure row therefore tests for `success ===
  // false`: a plain negation would show a failure during the first load.
  const [cardsReply, setCardsReply] = useState<Awaited<ReturnType<typeof loadDriverCards>>>();
  const load = async () => setCardsReply(await loadDriverCards());
  // Stop reloading after the cards have loaded, because a tap on a type of card requests them again. Use
  // `withoutErrorTip`, not `runInBackground`: the first request must be able to open the certification page.
  useReloadOnFocus(() => cardsReply?.success || withoutErrorTip(load));
  // Unlike `load`, this reports a failure to the driver, who asked for the attempt and needs to
  // see its outcome.
  async function retry() {
    const reply = await loadDriverCards();
    // Stores the reply whether it succeeded or not. A success removes the failure row and can add
    // the second tile, and a failure can replace the retry button with the link to certification.
    setCardsReply(reply);
    if (!reply.success) showCardsFailure(reply.msg);
  }

  // The failure row has two forms. If the message equals `identityUnverifiedMessage`, it links to
  // the certification page; with any other message, it offers a retry. The first and last tiles
  // are drawn in either case.
  return (
    <View style={styles.page}>
      <LinearGradient colors={['#4799F9', '#2B66F6']} style={[styles.head, headerInset]}>
        <bizComponents.RechargeHeader leftBackIcon={{ picture: 'iconLeftWhite' }} leftBackStyle={styles.back} />
        <Text style={styles.heading}>便捷加油</Text>
        <Text style={styles.slogan}>提供多种用油服务</Text>
        <Picture name="iconConsumeOilActivate" color="rgba(255,255,255,0.18)" size={px2dp(300)} style={styles.pump} />
      </LinearGradient>
      <ScrollView contentContainerStyle={styles.cards} style={styles.list}>
        <CardKindTile
          title="中石油电子油卡"
          description="云南省内所有中石油全资/自营油站均可使用"
          icon="iconCnpcLogo"
          color={Colors.warning4}
          onOpen={() => openRefuelPage(0)}
        />
        {cardsReply?.success === false && (
          <View style={styles.failureRow}>
            <Text style={styles.failureText}>
              {cardsReply.msg === identityUnverifiedMessage ? '您尚未实名认证' : '部分油卡加载失败'}
            </Text>
            {cardsReply.msg === identityUnverifiedMessage ? (
              <Touchable accessibilityRole="button" hitSlop={12} onPress={() => goTo('IdCardCertif')}>
                <Text style={[styles.failureText, styles.link]}>去认证</Text>
              </Touchable>
            ) : (
              <RetryButton onRetry={retry} />
            )}
          </View>
        )}
        {cardsReply?.success && cardsReply.data.platformStation.length > 0 && (
          <CardKindTile
            title="Velmor电子油卡"
            description="Tarnvik旗下加油站均可使用"
            icon="iconQvorBlue"
            color={Colors.primary4}
            onOpen={() => openRefuelPage(1)}
          />
        )}
        <CardKindTile
          title="壳牌电子油卡"
          description="四川省内壳牌加油站均可使用"
          icon="iconShellYellow"
          color="#E59A00"
          onOpen={openShellStations}
        />
      </ScrollView>
    </View>
  );
}

/**
 * The negative top margin of `list` pulls the tiles up over the lower 150 of the header's 560
 * units. Hidden overflow cuts off the pump picture, which extends 20 units past the right edge of
 * `head`, and fits the colour bar to the rounded corners of `card`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { height: px2dp(560), overflow: 'hidden' },
  back: { backgroundColor: 'rgba(0,0,0,0.1)' },
  heading: { marginTop: px2dp(48), marginLeft: px2dp(48), fontSize: px2dp(56), fontWeight: 'bold', color: '#FFF' },
  slogan: { marginTop: px2dp(12), marginLeft: px2dp(48), fontSize: px2dp(30), color: 'rgba(255,255,255,0.85)' },
  pump: { position: 'absolute', right: -px2dp(20), bottom: px2dp(60) },
  list: { marginTop: -px2dp(150) },
  cards: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40), gap: px2dp(24) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(190),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(32),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
    overflow: 'hidden',
    ...viewShadow,
  },
  failureRow: { flexDirection: 'row', justifyContent: 'center', gap: px2dp(16) },
  failureText: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  link: { color: Colors.primary4 },
  colorBar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: px2dp(8) },
  texts: { flex: 1, marginHorizontal: px2dp(24) },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  descriptionBox: {
    marginTop: px2dp(10),
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(6),
    borderRadius: px2dp(6),
  },
  description: { fontSize: px2dp(24), lineHeight: px2dp(34) },
  button: { width: px2dp(136), height: px2dp(64), borderRadius: px2dp(32) },
  buttonText: { fontSize: px2dp(28) },
});
