export { TextPathCurvePresets, textPathCurves } from './TextPathCurvePresets'
