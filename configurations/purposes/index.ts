export { configFormats } from './configFormats'
export {
  type CategoryPurpose,
  formatPagePurpose,
  type PagePurpose,
  parsePagePurpose,
  withoutNarrowing,
} from './PagePurpose'
export {
  type CategoryChoices,
  categoryChoices,
  placementsOfPurpose,
  tickPlacementInCategory,
} from './placementsOfPurpose'
export { offeredCategoryIds, type PurposeOption, purposeLabel, purposeOptions } from './purposeOptions'
export {
  type PlacementLists,
  type PurposeInput,
  type PurposeResolution,
  resolvePagePurpose,
} from './resolvePagePurpose'
export { type ValidatedPurpose, validatePagePurpose } from './validatePagePurpose'
