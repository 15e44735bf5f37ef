export { GridsAndGuidesControl, GridsAndGuidesPanel, guidesFeatures } from './guides/GridsAndGuides'
export { PrintSetup } from './setup/PrintSetupPanel'
export { printFeatures } from './setup/printSetup'
