/*
 * Loads an agreement when the view opens and shows it under a header. `navigateParam` is sent as
 * the body of the request, and the first agreement in the reply is used. The single state object
 * decides what is visible: the content, a failure with a retry, or the loading text while it holds
 * neither.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { HtmlView, WebView } from '@/app/host/views';
import { px2dp } from '@/app/theme';
import { LoadFailed, Text } from '@/common';

import { CashierHeader } from '../components/CashierHeader';
import { type CashierViewProps, useCashier } from '../context';
import { paths } from '../paths';

type Agreement = { title?: string; content?: string };

/**
 * Looks for at least one tag: '<p>Text</p>' matches, a bare URL does not. Content without a tag is
 * opened as a URL.
 */
const hasMarkup = (content: string) => /<[^>]+>/.test(content);

/** Shows one of the platform's agreements. The platform returns it either as HTML or as the URL of a page. */
export function ViewAgreement({ navigateParam }: CashierViewProps<'ViewAgreement'>) {
  const { request, viewGoBack } = useCashier();
  // An empty `failureReason` is still a failure, which is why the rendering compares it with
  // undefined instead of testing whether it is truthy.
  const [{ title, content = '', failureReason }, setAgreement] = useState<Agreement & { failureReason?: string }>({});

  async function load() {
    // Also runs on a retry, where clearing the state replaces the failure with the loading text.
    setAgreement({});
    const { success, data, msg, isLost } = await request.post<Agreement[]>(paths.getAgreementList, navigateParam);
    const agreement = success ? data?.[0] : undefined;
    // A lost reply gives an empty reason. The platform's message counts only if the request was
    // unsuccessful; a successful reply with an empty list gets the general text.
    const failureReason = isLost ? '' : (!success && msg) || '协议加载失败';
    // An agreement without content counts as a failure too; otherwise the view would show the
    // loading text forever.
    setAgreement(agreement?.content ? agreement : { failureReason });
  }
  useEffectOnce(() => {
    void load();
  });

  return (
    <View style={styles.page}>
      <CashierHeader title={title} onLeftMenuPress={() => viewGoBack()} />
      {content && hasMarkup(content) ? (
        <ScrollView showsVerticalScrollIndicator={false} style={styles.content}>
          <HtmlView html={content} />
        </ScrollView>
      ) : null}
      {content && !hasMarkup(content) ? (
        <WebView source={{ uri: content.trim() }} isTrusted style={styles.content} />
      ) : null}
      {failureReason !== undefined ? <LoadFailed reason={failureReason} onRetry={load} /> : null}
      {content || failureReason !== undefined ? null : <Text style={styles.loading}>加载中...</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF' },
  content: { flex: 1, width: '94%', marginLeft: '3%', marginTop: px2dp(10) },
  loading: { flex: 1, marginTop: '60%', fontSize: px2dp(36), color: '#666', textAlign: 'center' },
});
