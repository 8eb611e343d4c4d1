/*
 * Fills the space below a header with the PDF document at the URL that the caller passes.
 */
import { StyleSheet, View } from 'react-native';

import { PdfView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { QVHeader } from '@/common';

/** Shows a PDF document on a page of its own. */
export function CarManagerShowPdf({ route }: ScreenProps<'CarManagerShowPdf'>) {
  // Callers must nest both values in `queryParams`, or the destructuring throws. Without a title,
  // the header has no text.
  const { pdfUrl, title = '' } = route.params.queryParams;
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <PdfView url={pdfUrl} style={styles.document} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 }, document: { flex: 1 } });
