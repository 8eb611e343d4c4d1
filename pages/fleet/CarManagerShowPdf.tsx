import { StyleSheet } from 'react-native';

import { PdfView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { QVHeader, QVSafeAreaView } from '@/common';

/** A document on a page of its own. */
export function CarManagerShowPdf({ route }: ScreenProps<'CarManagerShowPdf'>) {
  const { pdfUrl, title = '' } = route.params.queryParams;
  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={title} />
      <PdfView url={pdfUrl} style={styles.document} />
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill1 }, document: { flex: 1 } });
