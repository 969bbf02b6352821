import type { Examples } from './Examples';

const building = { projectId: 4711, buildingId: '1' };

const customerDetails = {
  customerName: 'Asha Raval',
  selectedCategoryName: 'Residential',
  selectedCategory: '3001',
  mobileNo: '9000000011',
  email: '',
  surveyorName: 'Arjun Deshmane',
  consumerNo: '',
  consumerName: '',
  address: '4 Mill Road',
  pickedLocationData: undefined,
  selectedStateId: '4',
  selectedDistrictId: '',
  selectedTalukaId: '',
};

export const survey = {
  GetAreaScreen: { ...building, isFromEdit: true, isFromProject: true },
  SiteSurveyCustomerDetails: { projectID: 1234567890 },
  SiteSurveySupplyScreen: { projectID: 1234567890, customerDetails },
  SiteSurveySummaryArea: { projectID: 1234567890, customerDetails },
  SiteSurvey: { projectId: 4711 },
  SiteSurveyStep1Customer: building,
  SiteSurveyStep2Roof: building,
  SiteSurveyStep3Electric: building,
  SiteSurveyStep4BillAndTariff: building,
  SiteSurveySummary: { ...building, ShowButton: '1' },
} satisfies Examples;
