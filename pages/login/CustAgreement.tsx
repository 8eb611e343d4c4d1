/*
 * Displays HTML that the caller passes in the route parameters, or a placeholder if there is none.
 * It requests nothing itself, so the caller must have the content before it opens the page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { HtmlView } from '@/app/host/views';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, QVHeader, Text } from '@/common';

/** Shows one of the platform's agreements. */
export function CustAgreement({ route }: ScreenProps<'CustAgreement'>) {
  const { title, content, isBackHanle } = route.params;
  // The header's arrow and the phone's back key share this handler, so a listener gets the event
  // whichever way the user leaves.
  function handleBack() {
    // Sent only if the caller asked for it, and before the page closes.
    if (isBackHanle) sendDeviceEvent('agreementBack');
    goBack();
  }
  useBackKey(handleBack);

  return (
    <View style={styles.page}>
      <QVHeader title={title} renderLeft={() => <BackImageOn onClick={handleBack} />} />
      {content ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.article}>
          <HtmlView html={content} />
        </ScrollView>
      ) : (
        <View style={styles.empty}>
          <Text>暂无内容</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  article: { width: '94%', marginLeft: '3%', paddingBottom: px2dp(200) },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
