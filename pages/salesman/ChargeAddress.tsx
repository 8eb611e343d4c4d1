import { goBack, goTo, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { CustomerAddressList } from '@/business/customers';

/** Lets the user select one of a customer's addresses for a form. */
export function ChargeAddress({ route }: ScreenProps<'ChargeAddress'>) {
  const { ownerId, ownerType, custName: name, type, index } = route.params;
  // `type` is 1 for a loading and 2 for an unloading address. Without it, this list would not show the new address.
  const openAddressForm = () => goTo('AddOrEditAdress', { detail: { ownerId, ownerType, name, type }, type: 'add' });
  return (
    <CustomerAddressList
      ownerId={ownerId}
      type={type}
      emptyState={{
        lines: '当前客户未设置装卸货地址，请先设置',
        button: { text: '添加地址', onClick: openAddressForm },
      }}
      onSelect={(item) => {
        sendDeviceEvent('sourceAddOrEdit', { item, index, type });
        goBack();
      }}
    />
  );
}
