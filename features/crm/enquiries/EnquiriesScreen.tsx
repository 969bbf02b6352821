import { isOn } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { confirm } from '#/core/dialogs';
import { downloadReport } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { TotalsLine } from '#/ui/lists/TotalsLine';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { EnquiriesTopBar } from './EnquiriesTopBar';
import { type Enquiry, EnquiryCard } from './EnquiryCard';
import { noFilters, toFields } from './filters';

/** The company's enquiries: to search, filter and export, and to hand on one by one. */
export function EnquiriesScreen({ route }: ScreenProps<'EnquiriesScreen'>) {
  const filters = route.params?.FILTERS ?? noFilters;
  const mayEdit = isOn(useUser()?.MobileDashboardModulePermission?.Permission?.enquiry?.CANEDIT);
  const search = useSearch();
  const enquiries = usePagedList<Enquiry, { total_enquiry_and_capacity?: string }>(
    'enquiries',
    page => toFields(search.text, page, filters),
    { okWhen: 'result', onFocus: true, pullClears: search },
  );
  const { reload } = enquiries;

  function getExcel() {
    const fields = toFields(search.bar.searchValue, String(enquiries.page), filters);
    void downloadReport('enquiries', { ...fields, is_excel_download: '1' }, 'enquiries.xls');
  }

  async function deleteEnquiry({ id }: Enquiry) {
    const question = { title: 'Alert!', text: 'Deleted enquiry cannot be retrieved', no: t('cancel'), yes: 'Ok' };
    if (!(await confirm({ ...question, danger: true }))) return;
    tell(await send('deleteEnquiry', { inquiry_id: String(id) }), { ok: null });
    reload(); // a request that broke off may have got through
  }

  const filter = () => push('EnquiriesFilterScreen', { FILTERS: noFilters });
  useHeader({ right: <EnquiriesTopBar onDownloadPress={getExcel} onFilterPress={filter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <TotalsLine text={asText(enquiries.first?.total_enquiry_and_capacity)} />
      <PagedList
        list={enquiries}
        pull={enquiries.rows.length > 0}
        renderItem={enquiry => <EnquiryCard enquiry={enquiry} mayEdit={mayEdit} onDelete={deleteEnquiry} />}
      />
    </Screen>
  );
}
