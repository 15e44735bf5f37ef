/*
 * Gathers the panels of the separate inspector topics into one constant list and renders them side
 * by side. The component passes no props, so a panel has to find its subject and its open state by
 * itself. A new topic's panel has to be added to the list to be rendered here, at the place where
 * the layout should hold it.
 */
import type { ComponentType } from 'react'
import { AdjustmentsInspector, BlurInspector } from './adjustments'
import { PropertyColorInspector } from './color'
import { CropInspector } from './crop'
import { EffectsInspector, FiltersInspector } from './effects'
import { FillInspector, PageBackgroundColorInspector } from './fill'
import { ShadowColorInspector, ShadowInspector } from './shadow'
import { StrokeColorInspector, StrokePropertiesInspector } from './stroke'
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
  ShadowInspector.Panel,
  AdvancedTextInspector.Panel,
  TextPathInspector.Panel,
  EffectsInspector.Panel,
  FiltersInspector.Panel,
  BlurInspector.Panel,
  AdjustmentsInspector.Panel,
  CropInspector.Panel,
  FillInspector.Panel,
  StrokePropertiesInspector.Panel,
  StrokeColorInspector.Panel,
  ShadowColorInspector.Panel,
  TextFillColorInspector.Panel,
  TextBackgroundColorInspector.Panel,
  PageBackgroundColorInspector.Panel,
  PropertyColorInspector.Panel,
]

/**
 * Index keys are enough because the list is never reordered or filtered.
 */
export const SubInspectorPanels = () => panels.map((Panel, index) => <Panel key={index} />)
