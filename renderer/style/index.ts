export { StylePanel, type StylePanelProps } from './StylePanel'
