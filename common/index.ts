// What screens use of the core beside the widgets.
export { msg } from '@/app/navigation';
export { AsyncStorage, cache, SyncStorage } from '@/app/storage';
export { isAndroid, ValidConst } from '@/app/theme';
export { _, noop } from '@/app/utils';
export {
  CertiCameraView,
  MapView,
  MontiorMapView,
  QRCodeScan,
  RNRecordVideoView,
  WatermarkCameraView,
} from '@/app/host/views';

// The widgets, by their folders.
export { AgreementLinks } from './agreements/AgreementLinks';
export { PrivacyAgreementPop } from './agreements/PrivacyAgreementPop';
export { Image } from './base/Image';
export { Text } from './base/Text';
export { TextInput } from './base/TextInput';
export { Touchable } from './base/Touchable';
export * as bizComponents from './biz';
export { Button } from './buttons';
export { DelayChart } from './charts/DelayChart';
export { locate } from './data/locate';
export { recentChoices } from './data/recentChoices';
export { type Unit, unitName, useUnits } from './data/units';
export { useQuestions } from './data/useQuestions';
export { useServerData } from './data/useServerData';
export { withProgress } from './data/withProgress';
export { DetailHead } from './details/DetailHead';
export { InfoSheet } from './details/InfoSheet';
export { type LabelRow, LabelRows } from './details/LabelRows';
export { ResultPage } from './details/ResultPage';
export type { FilterOption } from './filter/choices';
export { FilterCheck } from './filter/FilterCheck';
export { FilterInput } from './filter/FilterInput';
export { FilterInputTwo } from './filter/FilterInputTwo';
export { FilterTime } from './filter/FilterTime';
export { QVFilter } from './filter/QVFilter';
export { SearchBtn } from './filter/SearchBtn';
export { SearchFilterBar } from './filter/SearchFilterBar';
export { type DateRange, lastMonth, wholeDays } from './filter/sections';
export { Check, QVRadio } from './forms/Check';
export { FormInput } from './forms/FormInput';
export { FormSelect } from './forms/FormSelect';
export { QVInput } from './forms/QVInput';
export { QVTextArea } from './forms/QVTextArea';
export { SendMsgCode, type SendMsgCodeHandle } from './forms/SendMsgCode';
export { EnterpriseGate } from './gates/EnterpriseGate';
export { BackImage, BackImageOn } from './header/BackImage';
export { QVHeader } from './header/QVHeader';
export { ActionSheet } from './layers/ActionSheet';
export { BottomSheet } from './layers/BottomSheet';
export { OptionSheet } from './layers/OptionSheet';
export { QVModal } from './layers/QVModal';
export { QVPopup } from './layers/QVPopup';
export { QVToolTip } from './layers/QVToolTip';
export { SlideLayer } from './layers/SlideLayer';
export { ListLoadingFooter, ListNoMoreFooter } from './lists/footers';
export { type ListHandle, QVListView } from './lists/QVListView';
export { Loading } from './loading/Loading';
export { ApiStateView } from './messages/ApiStateView';
export { PictureMessage } from './messages/PictureMessage';
export { QVEmpty } from './messages/QVEmpty';
export { DialogCard } from './overlays/DialogCard';
export { MessageBox } from './overlays/MessageBox';
export { MessageBoxBig } from './overlays/MessageBoxBig';
export { Overlay } from './overlays/Overlay';
export { Tip } from './overlays/Tip';
export { QVSafeAreaView } from './page/QVSafeAreaView';
export { ScreenFrame } from './page/ScreenFrame';
export { Picker } from './picking/Picker';
export { PickPage } from './picking/PickPage';
export { PickSheet } from './picking/PickSheet';
export { DashLine } from './pictures/DashLine';
export { QVImage } from './pictures/QVImage';
export { addToPlate, cutPlate } from './plate/plateRule';
export { QVVehicleKeyBord } from './plate/QVVehicleKeyBord';
export { QVVehicleKeyBordView } from './plate/QVVehicleKeyBordView';
export { Row, RowValue } from './rows/Row';
export { QVSearchBar, type SearchBarHandle } from './search/QVSearchBar';
export { Table, TableColumn } from './table/Table';
export { HeadTabs } from './tabs/HeadTabs';
export { QVSubsection } from './tabs/QVSubsection';
export { QVTabs, type QVTabsHandle } from './tabs/QVTabs';
export type { TabItem } from './tabs/useSlidingTabs';
export { QVBadge } from './tags/QVBadge';
export { QVTag } from './tags/QVTag';
export { type AttachedFile, fileAddress, fileIds, filesOf, joinFiles } from './upload/files';
export { pickAndUpload } from './upload/pickAndUpload';
export { Upload } from './upload/Upload';
export { usePickedPhotos } from './upload/usePickedPhotos';
export { QVImageViewer } from './viewers/QVImageViewer';
export { QVVideoViewer } from './viewers/QVVideoViewer';
export { openPlatformPage } from './web/openPlatformPage';
export { askWechat } from './wechat/askWechat';
