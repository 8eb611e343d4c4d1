/*
 * Shows one service shop from two independent requests, one for its details and one for its
 * pictures. The details control whether the body appears, while the pictures fall back to an empty
 * list until they arrive or if they fail. ShopDetails then lays out the loaded shop and offers
 * directions and a phone call. The back button sits outside the loading wrapper, so it is rendered
 * whatever the state of the requests.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { HtmlView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Button, Loaded, QVEmpty, Text, useHeaderInsetStyle, useServerData } from '@/common';
import { iconAssets } from '@/images';

import { PhotoHeader, RoundBackButton } from './parts/PhotoHeader';
import { ServiceTags, ShopDefaultPicture } from './parts/ShopParts';
import { formatHours, openDirections, type Shop } from './shops';

/** Shows a service shop for trucks: what it offers and when it is open, with buttons to navigate there and to call. */
export function ServiceShopDetail({ route }: ScreenProps<'ServiceShopDetail'>) {
  const { id } = route.params;
  // This result goes to Loaded as a whole, so the loading and failure states of the details are
  // dealt with there.
  const result = useServerData(api.truck.getShopInfoDetail, id);
  // The page is still useful if the pictures don't load, so it does not handle a failure here.
  const { data } = useServerData(api.truck.getImageByShopId, id);
  // Reduces the image records to their ids. A missing reply or a missing list gives an empty
  // array, so the header can use its default picture.
  const pictureIds = (data?.imageList ?? []).map(({ imageId }) => imageId);

  return (
    <View style={styles.page}>
      <Loaded result={result}>{(shop) => <ShopDetails shop={shop} pictureIds={pictureIds} />}</Loaded>
      <RoundBackButton />
    </View>
  );
}

/**
 * Kept as a separate component so that it receives a shop that is already loaded and needs no
 * checks for a missing one. The picture ids may still be empty at first and fill in on a later
 * render.
 */
function ShopDetails({ shop, pictureIds }: { shop: Shop; pictureIds: readonly string[] }) {
  const { marginTop } = useHeaderInsetStyle();
  // The description is HTML, so it goes to an HTML view, with a style rule in front that removes
  // the side margins of paragraphs. An empty description shows a placeholder instead. A missing
  // address leaves its label with nothing after it. The buttons stand outside the scroll view, so
  // they stay visible while the text scrolls.
  return (
    <>
      <ScrollView style={{ marginTop }}>
        <PhotoHeader fileIds={pictureIds} resizeMode="cover" fallback={<ShopDefaultPicture />} />
        <View style={[styles.card, styles.firstCard]}>
          <Text numberOfLines={2} style={styles.name}>
            {shop.shopName}
          </Text>
          <Text style={styles.line}>{`营业时间：${formatHours(shop)}`}</Text>
          <Text numberOfLines={2} style={styles.line}>{`门店地址：${shop.shopAddress ?? ''}`}</Text>
        </View>
        <View style={styles.card}>
          <Text style={styles.title}>服务项目</Text>
          <ServiceTags services={shop.serviceAndNameList} />
        </View>
        {shop.shopDesc ? (
          <View style={styles.block}>
            <Text style={styles.title}>商家介绍</Text>
            <HtmlView html={`<style>p { margin-left: 0; margin-right: 0; }</style>${shop.shopDesc}`} />
          </View>
        ) : (
          <QVEmpty desc="暂无介绍" boxStyle={styles.empty} />
        )}
      </ScrollView>
      <View style={styles.bar}>
        <Button.Submit
          text="导航到店"
          icon={iconAssets.iconDirectionBlue}
          onClick={() => openDirections(shop)}
          boxStyle={[styles.button, styles.lightButton]}
          btnTextStyle={[styles.buttonText, styles.blueText]}
        />
        <Button.Submit
          text="电话咨询"
          icon={iconAssets.iconPhoneWihte}
          onClick={() => _.callPhone(shop.mobile)}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    </>
  );
}

/**
 * The first card's negative margin pulls it 40 up over the photo header. The buttons have a height
 * of 88 and a radius of 44, half of that, which makes their ends round; change both together.
 * lightButton comes after button in the style array, so it adds its colour without altering the
 * shared size.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: {
    gap: px2dp(12),
    marginBottom: px2dp(20),
    marginHorizontal: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  firstCard: { marginTop: -px2dp(40) },
  name: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  line: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  block: { gap: px2dp(16), padding: px2dp(32), backgroundColor: Colors.fill1 },
  empty: { marginVertical: px2dp(180) },
  bar: {
    flexDirection: 'row',
    gap: px2dp(24),
    paddingVertical: px2dp(24),
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: 'auto', height: px2dp(88), borderRadius: px2dp(44) },
  lightButton: { backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(30) },
  blueText: { color: Colors.primary4 },
});
