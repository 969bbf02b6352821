/** Which documents may be chosen: PDF when nothing else is said. */
export type DocumentKinds = {
  pdfSelect?: boolean;
  docSelect?: boolean;
  pptSelect?: boolean;
  xlsSelect?: boolean;
  txtSelect?: boolean;
};

/** The media types by which the device's picker shows them. */
export const documentTypes = ({ pdfSelect = true, docSelect, pptSelect, xlsSelect, txtSelect }: DocumentKinds) => [
  ...(pdfSelect ? ['application/pdf'] : []),
  ...(docSelect
    ? ['application/msword', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document']
    : []),
  ...(pptSelect ? ['application/vnd.ms-powerpoint'] : []),
  ...(xlsSelect
    ? ['application/vnd.ms-excel', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet']
    : []),
  ...(txtSelect ? ['text/plain'] : []),
];
