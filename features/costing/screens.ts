/*
 * Declares the costing screens twice, under the same names: as a table with the title, header and
 * component of each, and as types for the params each one takes. The table works at run time,
 * while the types let a screen read its params through ScreenProps. A new screen needs an entry in
 * both, and a renamed one must change in both.
 */
import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineScreens } from '#/core/navigation/screens';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { Assumptions } from './calculator/Assumptions';
import { CustomizedReport } from './calculator/CustomizedReport';
import type { Estimate, SiteAddress } from './calculator/estimate';
import { EstimationDetails } from './calculator/EstimationDetails';
import { Commercial } from './commercial/Commercial';
import { CommercialAssumptions } from './commercial/CommercialAssumptions';
import { AddMore } from './equipment/AddMore';
import { EditEquipment } from './equipment/EditEquipment';
import type { EditorParams } from './equipment/editorParams';
import { CustomizeFinancialSummary } from './summaries/CustomizeFinancialSummary';
import { TechnoCommercial } from './summaries/TechnoCommercial';
import { TandC } from './terms/TandC';

/**
 * Each component sits behind a function, so its import is read when the function is called and not
 * while this module loads. Where modules import each other in a circle, reading it at once could
 * meet a binding that isn't set yet.
 */
export const costingScreens = defineScreens({
  Assumptions: { header: 'bar', component: () => Assumptions },
  EstimationDetails: { title: 'Estimation Details', header: 'bar', component: () => EstimationDetails },
  CustomizedReport: { title: 'Customized Report', header: 'bar', component: () => CustomizedReport },
  TandC: { title: 'Terms and Conditions', header: 'bar', component: () => TandC },
  EditEquipment: { title: 'Edit Equipment', header: 'bar', component: () => EditEquipment },
  Commercial: {
    title: 'Commercial 1 : Costing',
    header: 'bar',
    component: () => Commercial,
  },
  AddMore: { title: 'Add Equipment', header: 'bar', component: () => AddMore },
  CommercialAssumptions: {
    title: 'Commercial 2: Assumptions',
    header: 'bar',
    component: () => CommercialAssumptions,
  },
  CustomizeFinancialSummary: {
    title: 'Customize Financial Summary',
    header: 'bar',
    component: () => CustomizeFinancialSummary,
  },
  TechnoCommercial: {
    title: 'Techno Commercial Summary',
    header: 'bar',
    component: () => TechnoCommercial,
  },
});

/**
 * TypeScript merges this interface into the one of the navigation module, which therefore needn't
 * list these screens itself. It adds nothing at run time.
 */
declare module '#/core/navigation/screens' {
  interface ScreenParams {
    Assumptions: { proj_id: Id };
    /** A new estimate for a picked place, or a stored one to edit. */
    EstimationDetails:
      | { addressData: AddressRecord; from: 'PickLocation' }
      | { addressData: SiteAddress; proj_id: Id; estimationData?: Estimate; onChanged?: (estimate: Estimate) => void };
    /** A project whose estimate is loaded, or an estimate to show at once. */
    CustomizedReport: (StageScreenParams<'proj_id'> | { estimationData: Estimate }) & { isFrom?: string };
    /**
     * The screens from here on that take a project call its id PROJECT_ID, while those of the
     * calculator above use proj_id. Params can't be handed from one group to the other without
     * renaming the key.
     */
    TandC: StageScreenParams<'PROJECT_ID'>;
    /** The name of a category of the catalogue. */
    EditEquipment: { name: string };
    Commercial: StageScreenParams<'PROJECT_ID'>;
    /**
     * editorParams builds these from a costing and keeps additionalData in step with isFrom.
     */
    AddMore: EditorParams;
    /**
     * The rights are called commercialPermissions here, while AddMore reads its own from
     * permissions.
     */
    CommercialAssumptions: { PROJECT_ID: Id; commercialPermissions?: Permissions };
    /**
     * The id is enough, because the screen loads its figures by it and hands the same id on to
     * TechnoCommercial.
     */
    CustomizeFinancialSummary: { PROJECT_ID: Id };
    TechnoCommercial: { PROJECT_ID: Id };
  }
}
