export type Sample = 'roof' | 'modules' | 'meter' | 'card' | 'signature' | 'stamp' | 'pdf' | 'xls';

/**
 * The address of a stored sample under any name, such as "Bill #3.pdf". Blanks stay as they are, as in the server's
 * addresses. It begins with "/pages/", so it gets this server's name before it when it is answered.
 */
export const sampleFile = (sample: Sample, name: string) =>
  `/pages/samples/${sample}/${encodeURIComponent(name).replaceAll('%20', ' ')}`;
