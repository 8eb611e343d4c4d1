import { View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { AmountSection } from './parts/AmountSection';
import { Card } from './parts/Card';

/** Shows the total that a company still owes. */
export const AllstayBillScreen = ({ route }: ScreenProps<'AllstayBillScreen'>) => (
  <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
    <Card>
      <AmountSection title="全部待还(元)" amount={route.params.allBeRepayAmount} note="全部待还包括本金和利息费" />
    </Card>
  </View>
);
