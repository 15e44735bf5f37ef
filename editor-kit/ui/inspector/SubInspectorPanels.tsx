import type { ComponentType } from 'react'
import { AdjustmentsInspector, BlurInspector } from './adjustments'
import { ShadowColorInspector, ShadowInspector } from './shadow'
import {
  AdvancedTextInspector,
  TextBackgroundColorInspector,
  TextFillColorInspector,
  TextPathInspector,
  TypefaceInspector,
} from './text'
import { TransformPanel } from './transform'

/** The panels of all topics, in the order in which the layout holds them. Each shows while it is open and has something to edit. */
const panels: readonly ComponentType[] = [
  TypefaceInspector.Panel,
  TransformPanel,
  AdjustmentsInspector.Panel,
  ShadowInspector.Panel,
  AdvancedTextInspector.Panel,
  TextPathInspector.Panel,
  BlurInspector.Panel,
  ShadowColorInspector.Panel,
  TextFillColorInspector.Panel,
  TextBackgroundColorInspector.Panel,
]

export const SubInspectorPanels = () => panels.map((Panel, index) => <Panel key={index} />)
