type VehicleDocumentRequest = {
  fileId: string;
  /** 1 = the tractor, 2 = its trailer. */
  trailer?: string;
  /**
   * 1 = the first page of the vehicle licence, 2 = its second page, 3 = the road transport permit. In each case, the
   * front side.
   */
  type: string | number;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    // These services read the text on a photo. They refuse if they can't.
    'supply.driverLicenseOcr'(fileId: string): Reply;
    'supply.ocrCar'(request: VehicleDocumentRequest): Reply<{ vin?: string }>;
    'supply.roadQuaOcr'(fileId: string): Reply;
  }
}
