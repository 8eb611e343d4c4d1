/*
 * Shows the selected customer and opens the 'ChargePerson' screen to select one. No result is
 * handled here: a new customer appears once the parent passes a changed `detail`.
 */
import { View } from 'react-native';

import { goTo } from '@/app/navigation';
import { CustomerContacts } from '@/business/customers';
import type { TransportOrder } from '@/business/freight';
import { FormSelect } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import { formRowProps } from './formRowProps';

type CustInfoSectionProps = {
  /**
   * An empty `followerVOList` reaches the contacts as undefined. That override has to stay after
   * the `detail` spread, or the empty list would win.
   */
  detail: Pick<TransportOrder, 'custId' | 'custName' | 'businessName' | 'businessMobile' | 'followerVOList'>;
  /**
   * Offered only while there is a `custName`, so a customer with just an id has no clear button.
   */
  clearCustName: () => unknown;
};

/** The customer field, with the customer's contacts below it. */
export const CustInfoSection = ({ detail, clearCustName }: CustInfoSectionProps) => (
  <View>
    <FormSelect
      {...formRowProps}
      label="客户名"
      required
      placeholder="请选择客户"
      selected={{ value: detail.custName }}
      onPress={() => goTo('ChargePerson', {})}
      renderRight={detail.custName ? () => <ClearButton label="清除客户" onClear={clearCustName} /> : undefined}
    />
    <CustomerContacts
      {...detail}
      id={detail.custId}
      followerVOList={detail.followerVOList?.length ? detail.followerVOList : undefined}
    />
  </View>
);
