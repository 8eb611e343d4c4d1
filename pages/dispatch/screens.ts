export { ChangeCustInfo } from './ChangeCustInfo';
export { DispatchHomeTab } from './DispatchHomeTab';
export {
  DispatchOrderDetailAndWaybill,
  DispatchOrderDetailAndWaybill as DispatchOrderDetail,
} from './DispatchOrderDetailAndWaybill';
export { DispatchSelectAddress } from './DispatchSelectAddress';
export { EditOrderDetail } from './EditOrderDetail';
export { ImmediateSendCar } from './ImmediateSendCar';
export { ImmediateSendLine } from './ImmediateSendLine';
export { ImmediateSendOil } from './ImmediateSendOil';
export { ImmediateSendSubmit } from './ImmediateSendSubmit';
export { MyTransportAbility } from './MyTransportAbility';
export { SelectAddressDispatcher } from './SelectAddressDispatcher';
export { SendCarOk } from './SendCarOk';
