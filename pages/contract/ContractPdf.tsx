import { View } from 'react-native';

import { PdfView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { QVHeader } from '@/common';

/** Shows a contract, or any other document, as a PDF. */
export const ContractPdf = ({ route }: ScreenProps<'ContractPdf'>) => (
  <View style={{ flex: 1 }}>
    <QVHeader title="查看合同" />
    <PdfView url={route.params.pdfUrl} style={{ flex: 1 }} />
  </View>
);
