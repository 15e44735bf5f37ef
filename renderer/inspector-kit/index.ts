import './kit.css'
import './buttons/buttons.css'

// The controls of inspectors. They look like the design editor's and apply inside an element with the class `ik`.

export {
  IkIconButton,
  IkMenuButton,
  IkSwitch,
  IkTextButton,
  IkToggleButton,
  IkToggles,
} from './buttons/IkButtons'
export { IkCloseButton } from './buttons/IkCloseButton'
export { IkActionMenu } from './choices/IkActionMenu'
export { IkSegmented } from './choices/IkSegmented'
export { IkSelect } from './choices/IkSelect'
export { IkTabs } from './choices/IkTabs'
export { IkColorRow } from './color/IkColorRow'
export { IkAddField } from './fields/IkAddField'
export { IkField } from './fields/IkField'
export { IkSlider } from './fields/IkSlider'
export { IkStepper } from './fields/IkStepper'
export { usePreviewValue } from './fields/usePreviewValue'
export { useTypedEntry } from './fields/useTypedEntry'
export { IkIcon } from './icons/IkIcon'
export type { IkIconName } from './icons/ikIcons'
export { IkGroup, IkHeader, IkRow, IkSection, IkSubpanel, IkTag } from './layout/IkLayout'
export { useIkScrollKeeper } from './useIkScrollKeeper'
