/*
 * Displays a total with its principal and interest, taken from the route parameters without a
 * request of its own.
 */
import { View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { LabelRows } from '@/common';

import { AmountSection } from './parts/AmountSection';
import { Card } from './parts/Card';

/** Shows how much of a driver's total debt is principal and how much is interest. */
export function CompleteScreen({ route }: ScreenProps<'CompleteScreen'>) {
  // Callers must pass allStal as an object, because destructuring undefined would throw. The
  // figures stay as they were when the page was opened.
  const { allBeRepayAmount, allBeRepayPrincipalAmount, allBeRepayInterestAmount } = route.params.allStal;
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <Card>
        <AmountSection title="全部待还(元)" amount={allBeRepayAmount} />
        <LabelRows
          rows={[
            ['剩余应还本金', allBeRepayPrincipalAmount],
            ['剩余应还利息', allBeRepayInterestAmount],
          ]}
        />
      </Card>
    </View>
  );
}
