/*
 * Renders a header with the menu bar, the published sources and a publish bar. Each time the page
 * gains focus, it requests the message group, the menus, the company list and the number of
 * platform drivers. That number is held by a hook and handed to the list as a prop, so it reaches
 * the list when the page renders again. The back button is left out if the route marks the page as
 * a tab.
 */
import { StyleSheet, View } from 'react-native';

import { type ScreenProps, useOnFocus } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { HomeBar, useMenuReload } from '@/business/home';
import { BackImageOn, useHeaderInsetStyle } from '@/common';
import { Picture } from '@/images';

import { PublishBar } from './parts/PublishBar';
import { PublishedSources } from './parts/PublishedSources';
import { usePlatformDriverCount } from './usePlatformDriverCount';

/** The tab "发货": the published sources, and buttons to publish a new source or see statistics. */
export function SupplySharingMyPublish({ route: { params } }: ScreenProps<'SupplySharingMyPublish'>) {
  const { userStore, messageCenterStore } = useStore();
  const headerInsetStyle = useHeaderInsetStyle();
  const reloadMenusAfterFirstCall = useMenuReload();
  const { platformDriverCount, loadPlatformDriverCount } = usePlatformDriverCount();

  useOnFocus(async () => {
    void messageCenterStore.getMessageGroup();
    // Only the menus are awaited: the company list and the driver count are requested after they
    // have reloaded, while the message group holds nothing up.
    await reloadMenusAfterFirstCall();
    void userStore.getEnterpriseList();
    void loadPlatformDriverCount();
  });

  return (
    <View style={styles.page}>
      <View style={[styles.head, headerInsetStyle]}>
        <Picture name="goodsOwnerMain" width="100%" height="100%" style={styles.picture} />
        {params.isTab ? null : <BackImageOn />}
        <View style={styles.bar}>
          <HomeBar toolsVariant="plain" />
        </View>
      </View>
      <PublishedSources isShippingPage platformDriverCount={platformDriverCount} />
      <PublishBar variant="tab" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  head: { flexDirection: 'row', alignItems: 'center', paddingBottom: px2dp(12) },
  picture: { position: 'absolute', top: 0, left: 0 },
  bar: { flex: 1 },
});
