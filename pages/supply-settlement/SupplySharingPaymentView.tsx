/*
 * Loads the voucher ids of one bill and shows the pictures without letting the user change them.
 * The id from the route is the request's only parameter. The reply holds the ids as one string,
 * which `toAttachedFiles` turns into the list that `Upload` displays.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { SectionTitle } from '@/business/source';
import { LoadFailed, toAttachedFiles, Upload, useServerData } from '@/common';

/** The photos that prove the payment of a bill. */
export function SupplySharingPaymentView({ route }: ScreenProps<'SupplySharingPaymentView'>) {
  const { id } = route.params;
  // `failed` counts only while `loading` is false, so the error gives way to the picture view
  // during a reload. Until there is data, or if the bill has no vouchers, that view gets an empty
  // string to convert.
  const { data, loading, failed, failureReason, reload } = useServerData(api.supply.getPayPicById, { id });
  return (
    <ScrollView style={styles.page}>
      <View style={styles.section}>
        <SectionTitle title="付款凭证" />
        {failed && !loading ? (
          <LoadFailed reason={failureReason} onRetry={reload} />
        ) : (
          <Upload type="view" fileList={toAttachedFiles(data?.payPicId ?? '')} preview style={styles.pictures} />
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  section: { paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  pictures: { paddingVertical: px2dp(24) },
});
