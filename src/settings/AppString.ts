export type Language = 'ENG' | 'HND' | 'MARATHI';
export type StringTable = Record<'processingYourRequest' | 'updateAvailable' | 'update', string>;
const t = {
  processingYourRequest: 'Processing your request',
  updateAvailable: 'Update Available',
  update: 'Update',
};
export const AppString: Record<Language, StringTable> = { ENG: t, HND: t, MARATHI: t };
