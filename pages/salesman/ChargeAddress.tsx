import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';
import { CustomerAddressList } from '@/common/customers';

/** One of a customer's addresses for a form. */
export const ChargeAddress = ({ route: { params } }: ScreenProps<'ChargeAddress'>) => (
  <CustomerAddressList
    ownerId={params.ownerId}
    type={params.type}
    emptyText="当前客户未设置装卸货地址，请先设置"
    onTake={(item) => {
      sendEvent('sourceAddOrEdit', { item, index: params.index, type: params.type });
      goBack();
    }}
  />
);
