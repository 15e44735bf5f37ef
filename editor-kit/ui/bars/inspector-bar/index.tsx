/*
 * Connects the ids of the inspector bar with what they render, and registers them. `items` maps
 * short names to React components, many of them wrapped to pass on settings for the bar. The
 * appearance entry and the inspector toggle are functions that describe their output through a
 * builder instead. `registerInspectorBarComponents` sends the first kind to the user interface
 * store and the second to `ui`, with ids formed the same way.
 */
import {
  AnimationSubInspector,
  PlaybackSpeedControl,
  TransitionSubInspector,
  TrimInspector,
  VolumeControl,
} from 'editor-kit/ui/clip-controls'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  AlignAndArrangeDropdown,
  type BuilderRenderContext,
  type FamilyControlProps,
  GroupButton,
  inspectorPanelId,
  UngroupButton,
} from 'editor-kit/ui/frame'
import {
  AdjustmentsInspector,
  AdvancedTextInspector,
  BlurInspector,
  CaptionPanelControl,
  CropInspector,
  CutoutOffsetButton,
  CutoutSmoothingButton,
  CutoutType,
  EffectsInspector,
  FillInspector,
  FiltersInspector,
  FontSize,
  FontStyleToggle,
  ShadowInspector,
  TextBackgroundRow,
  TextFillColorInspector,
  TextPathInspector,
  TypefaceSelect,
} from 'editor-kit/ui/inspector'
import { PageResizeInspector } from 'editor-kit/ui/panels'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import type { ComponentType } from 'react'
import { AudioReplaceButton } from './AudioReplaceButton'
import { appearanceItems } from './appearanceItems'
import { FontStyleSelect } from './FontStyleSelect'
import styles from './InspectorBarItems.module.css'
import { OpacityOptions } from './OpacityOptions'
import { PlaceholderButton } from './PlaceholderButton'
import { CombineOptions, ShapeOptions } from './ShapeItems'
import { StrokeControls } from './StrokeControls'
import { TextAlignmentSelect } from './TextAlignmentSelect'
import { vectorEditItems } from './VectorEditItems'

/** Where a design forbids something, a bar doesn't show it at all. */
const hidden = { deniedByScopeBehavior: 'hide' } as const

/**
 * Fits an inspector's control to the bar and passes `close` on as its click handler, so a control
 * inside something closable shuts it when pressed; without `close` a press does nothing extra. Use
 * it at module level, as below: each call makes a new component type, which React would remount if
 * that happened during a render.
 */
const inBar =
  (Control: ComponentType<FamilyControlProps>) =>
  ({ close }: { readonly close?: () => void }) => <Control inBar {...hidden} onClick={close} />

/**
 * `ComponentType<never>` lets components with different props share one record, at the price of a
 * cast when they are registered. The names become part of public ids, and `appearanceItems` builds
 * on 'adjustment', 'filter', 'effect' and 'blur' for its defaults, so renaming one here breaks
 * that link.
 */
const items: Readonly<Record<string, ComponentType<never>>> = {
  'group.create': GroupButton,
  'group.ungroup': UngroupButton,
  adjustment: inBar(AdjustmentsInspector.Control),
  'shape.options': () => <ShapeOptions {...hidden} />,
  'cutout.type': inBar(CutoutType),
  'cutout.offset': () => <CutoutOffsetButton {...hidden} />,
  'cutout.smoothing': () => <CutoutSmoothingButton {...hidden} />,
  combine: CombineOptions,
  trim: inBar(TrimInspector.Control),
  animations: inBar(AnimationSubInspector.Control),
  transitions: inBar(TransitionSubInspector.Control),
  volume: inBar(VolumeControl),
  playbackSpeed: inBar(PlaybackSpeedControl),
  // Places the trim inspector itself in the bar, where `trim` places the control that belongs to
  // it.
  trimControls: () => <TrimInspector.InBarInspector {...hidden} />,
  crop: inBar(CropInspector.Control),
  // Differs from `crop` in the same way as the trim pair.
  cropControls: () => <CropInspector.InBarInspector {...hidden} />,
  filter: inBar(FiltersInspector.Control),
  effect: inBar(EffectsInspector.Control),
  blur: inBar(BlurInspector.Control),
  shadow: inBar(ShadowInspector.Control),
  // Two controls share this id, one for the fill and one for the text colour. Both are rendered
  // and both get `close`; which of them shows is left to the controls.
  fill: ({ close }: { readonly close?: () => void }) => (
    <>
      <FillInspector.Control inBar {...hidden} onClick={close} />
      <TextFillColorInspector.Control inBar {...hidden} onClick={close} />
    </>
  ),
  // Wrapped to pass `hidden`: StrokeControls falls back to 'disable' by itself and would keep its
  // popover button on show, greyed out, where the scope denies changes.
  stroke: () => <StrokeControls {...hidden} />,
  'text.typeFace': () => <TypefaceSelect inBar {...hidden} />,
  'text.fontSize': () => <FontSize inBar className={styles.fontSize} {...hidden} />,
  'text.bold': () => <FontStyleToggle type="bold" buttonProps={{ variant: 'plain' }} {...hidden} />,
  'text.italic': () => <FontStyleToggle type="italic" buttonProps={{ variant: 'plain' }} {...hidden} />,
  'text.alignHorizontal': () => <TextAlignmentSelect {...hidden} />,
  'text.style': () => <FontStyleSelect {...hidden} />,
  'text.advanced': inBar(AdvancedTextInspector.Control),
  'text.path': inBar(TextPathInspector.Control),
  'text.background': () => <TextBackgroundRow inBar {...hidden} />,
  pageResize: inBar(PageResizeInspector.Control),
  position: AlignAndArrangeDropdown,
  placeholder: PlaceholderButton,
  'video.caption': () => <CaptionPanelControl inBar />,
  'audio.replace': AudioReplaceButton,
  // Needs `hidden` for the same reason, as OpacityOptions also defaults to 'disable'.
  opacityOptions: () => <OpacityOptions {...hidden} />,
  ...vectorEditItems,
}

/** Opens and closes the panel with everything about the selection. */
function inspectorToggle({ builder, trelvo: { feature, ui } }: BuilderRenderContext): void {
  // With the feature off nothing is built, so the entry leaves no button behind.
  if (!feature.isEnabled('zv.zelvan.inspector.toggle')) return
  // Asks whether the panel is in front, whereas PlaceholderButton asks whether it is open. Icon
  // and variant stay the same either way; the tooltip and the click follow the answer.
  const isOpen = ui.isPanelInFront(inspectorPanelId)
  builder.Button('inspectorToggle', {
    icon: '@zelvan/SidebarOpen',
    variant: 'plain',
    tooltip: isOpen ? 'action.closeInspector' : 'action.showInspector',
    // Acts on the state read when the button was built, so a press does what the tooltip says.
    onClick: () => (isOpen ? ui.closePanel(inspectorPanelId) : ui.openPanel(inspectorPanelId)),
  })
}

/**
 * Two registries are filled under one naming scheme. A name used in both `items` and `declared`
 * would register the same id twice, so keep the two sets apart.
 */
export function registerInspectorBarComponents({ ui }: EditorObject, store: UserInterfaceStore): void {
  // 'text.bold' becomes `zv.zelvan.text.bold.inspectorBar`, the pattern that `nameOf` in
  // `appearanceItems` takes apart again.
  for (const [name, component] of Object.entries(items))
    store.unstable_registerViewComponent(`zv.zelvan.${name}.inspectorBar`, component as ComponentType<object>)
  // The shorthand makes the function's name part of the id: renaming `inspectorToggle` would
  // change `zv.zelvan.inspectorToggle.inspectorBar`.
  const declared = { inspectorToggle, appearance: appearanceItems }
  for (const [name, render] of Object.entries(declared)) ui.registerComponent(`zv.zelvan.${name}.inspectorBar`, render)
}
