import './kit.css'

// The controls of inspectors. They look like the design editor's and apply inside an element with the class `ik`.

export { IkCloseButton } from './IkCloseButton'
export { IkIcon } from './icons/IkIcon'
export type { IkIconName } from './icons/ikIcons'
