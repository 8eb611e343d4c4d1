import type { ServiceTable } from '../endpoint';

/** Insurance applications, policies and quotations. */
export const insurance = {
  getAllCarType: 'GET factoring-bps-api/api/v1/approval/dict/allCarType',
  getCurrentCompany: 'GET factoring-bps-api/api/v1/approval/getCurrentCompany',
  getAllCompany: 'GET factoring-bps-api/api/v1/approval/dict/allCompany',
  applicationInsurance: 'POST factoring-bps-api/api/v1/approval/add/application',
  applicationInsuranceUpdate: 'POST factoring-bps-api/api/v1/approval/update/application',
  applicationUploadPolicy: 'POST factoring-bps-api/api/v1/approval/upload/policy',
  applicationInsuranceDetail: 'GET agency-business-api/api/v1/app/insurance/insuranceApplyDetail/{applyTransactionNo}',
  getPolicyDetail: 'GET factoring-bps-api/api/v1/approval/getOne/policy?applicationNo={applicationNo}',
  applicationInsuranceDelete: 'GET factoring-bps-api/api/v1/approval/delete/application/{applicationNo} writes',
  preApplicationInsurance: 'GET factoring-bps-api/api/v1/approval/get/application?applicationNo={applicationNo}',
  allInsuranceCompany: 'GET agency-business-api/api/v1/common/allInsuranceCompany',
  insuranceTypeList: 'GET agency-business-api/api/v1/common/insuranceTypeList',
  queryByPlateNo: 'GET agency-business-api/api/v1/common/queryByPlateNo',
  applyInsurance: 'POST agency-business-api/api/v1/app/insurance/apply',
  appQuotationDetail:
    'GET agency-business-api/api/v1/app/insurance/appQuotationDetail?applyTransactionNo={applyTransactionNo}&insuranceEnterpriseId={insuranceEnterpriseId}&status={status}',
  querySelectedInsurance: 'GET agency-business-api/api/v1/app/insurance/querySelectedInsurance/{applyTransactionNo}',
  companyAtOnceQuotation: 'POST agency-business-api/api/v1/app/insurance/companyAtOnceQuotation',
  companyAtOnceTakePolicy: 'POST agency-business-api/api/v1/app/insurance/companyAtOnceTakePolicy',
  companyOcrPdfPolicy: 'GET agency-business-api/api/v1/app/insurance/companyOcrPdfPolicy',
  companyOcrPdfPolicyPdf: 'GET agency-business-api/api/v1/app/insurance/companyOcrPdfPolicyPdf',
} as const satisfies ServiceTable;
