import { View } from 'react-native';

import { PdfView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';

/** Shows the PDF of an insurance policy. */
export const FactoringInsurancePolicyPdf = ({ route }: ScreenProps<'FactoringInsurancePolicyPdf'>) => (
  <View style={{ flex: 1, backgroundColor: Colors.fill1 }}>
    <PdfView url={route.params.pdfUrl} style={{ flex: 1 }} />
  </View>
);
