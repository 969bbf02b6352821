import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineMenuScreens, defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { Place } from '#/ui/map/MapView';
import { SiteSurveyStep1Customer } from './detailed/SiteSurveyStep1Customer';
import { SiteSurveyStep2Roof } from './detailed/SiteSurveyStep2Roof';
import { SiteSurveyStep3Electric } from './detailed/SiteSurveyStep3Electric';
import { SiteSurveyStep4BillAndTariff } from './detailed/SiteSurveyStep4BillAndTariff';
import { SiteSurvey } from './hub/SiteSurvey';
import { SiteSurveySummary } from './hub/SiteSurveySummary';
import type { CustomerDetails } from './quick/customer';
import { SiteSurveyCustomerDetails } from './quick/SiteSurveyCustomerDetails';
import { SiteSurveyScreen } from './quick/SiteSurveyScreen';
import { SiteSurveySummaryArea } from './quick/SiteSurveySummaryArea';
import { SiteSurveySupplyScreen } from './quick/SiteSurveySupplyScreen';
import type { SupplyData } from './quick/supply';
import type { BuildingDetail } from './roof/buildingDetail';
import { GetAreaScreen } from './roof/GetAreaScreen';
import { MySavedSurvey } from './saved/MySavedSurvey';

export const surveyScreens = defineScreens({
  GetAreaScreen: { title: 'Site Survey', header: 'bar', backLabel: true, component: () => GetAreaScreen },
  SiteSurveyScreen: { title: 'Site Survey', header: 'bar', backLabel: true, component: () => SiteSurveyScreen },
  SiteSurveyCustomerDetails: {
    title: 'Site Survey',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveyCustomerDetails,
  },
  SiteSurveySupplyScreen: {
    title: 'Site Survey',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveySupplyScreen,
  },
  SiteSurveySummaryArea: {
    title: 'Site Survey Summary',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveySummaryArea,
  },
  SiteSurvey: { title: 'Site Survey', header: 'bar', component: () => SiteSurvey },
  SiteSurveyStep1Customer: {
    title: 'Site Survey 1/4:Customer',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveyStep1Customer,
  },
  SiteSurveyStep2Roof: {
    title: 'Site Survey 2/4:Roof',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveyStep2Roof,
  },
  SiteSurveyStep3Electric: {
    title: 'Site Survey 3/4:Electrical Inte...',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveyStep3Electric,
  },
  SiteSurveyStep4BillAndTariff: {
    title: 'Site Survey 4/4:Bill & Tariff',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveyStep4BillAndTariff,
  },
  SiteSurveySummary: {
    title: 'Customize Survey Summary',
    header: 'bar',
    backLabel: true,
    component: () => SiteSurveySummary,
  },
});

export const surveyMenuScreens = defineMenuScreens({ MySavedSurvey: () => MySavedSurvey });

/** How a quick survey was started. */
type SurveyStart = {
  isFromScreen?: { name: string; isConnected?: boolean | null };
  isFromEdit?: boolean;
  isFromAdd?: boolean;
  isFromProject?: boolean;
};

type BuildingParams = StageScreenParams<'projectId'> & { buildingId: Id };

/** A roof as the map hands it to the building page. */
type MeasuredRoof = {
  surfaceArea: string;
  shadowFreeArea: string;
  surfaceAreaType: string;
  mapSnapshotUri: string;
  polygonCoordinates: Place[];
  locationData: AddressRecord;
  /** The local id of the survey that the building joins; 0 while it has none. */
  projectID: number;
  /** The building's number in that survey. */
  id: number;
  /** Gets the survey's id when the map is wanted for its next building. */
  onGoBack: (surveyId: number) => void;
  /** Gets it at every save. */
  onStored: (surveyId: number) => void;
};

type BuildingOfProject = Omit<BuildingParams, 'projectId'> & {
  buildingProjectID: Id;
  buildingName: string | null;
  buildingDetail: BuildingDetail;
};

/** A quick survey whose buildings are on the device, under the local id `projectID`. */
type StoredSurvey = { projectID: Id; mapSnapshotUri?: string };

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    /** A quick survey, or with a project and a building the roof of that building. */
    GetAreaScreen: (SurveyStart & Partial<BuildingParams> & { buildingName?: string | null }) | undefined;
    SiteSurveyScreen: (SurveyStart & Partial<MeasuredRoof & BuildingOfProject>) | undefined;
    SiteSurveyCustomerDetails: StoredSurvey & { locationData?: AddressRecord };
    SiteSurveySupplyScreen: StoredSurvey & { customerDetails: CustomerDetails };
    SiteSurveySummaryArea: StoredSurvey & { customerDetails: CustomerDetails; supplyData?: SupplyData };
    SiteSurvey: StageScreenParams<'projectId'>;
    SiteSurveyStep1Customer: BuildingParams;
    SiteSurveyStep2Roof: BuildingParams;
    SiteSurveyStep3Electric: BuildingParams;
    SiteSurveyStep4BillAndTariff: BuildingParams;
    SiteSurveySummary: StageScreenParams<'projectId'> & { ShowButton: '0' | '1'; buildingId?: Id };
  }
}
