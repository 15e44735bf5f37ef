import { mockupStyles } from '../mockups/mockupStyles'
import panel from './panel.css?inline'

/** The panel brings its styles along: the editor shows it inside a shadow root. */
export const placementPreviewStyles = panel + mockupStyles
