export { PanelContainer, type PanelContainerProps } from './PanelContainer'
