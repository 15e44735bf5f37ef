/** The parts that the editor's interface is made of: their looks, their keys, and how they follow the engine. */
export { ContentBox, InteractiveBox } from './box'
export { Breadcrumb } from './breadcrumb'
export { Button, type ButtonProps, PlainToggleButton } from './button'
export { BannerCard, Card, type CardProps } from './card'
export { Checkbox } from './checkbox'
export { ClickOutside, ClickOutsideManager } from './click-outside'
export * from './color-picker'
export { ContainerSizeProvider, isSmallViewport, useContainerSize } from './container-size'
export { Dialog } from './dialog'
export { DisabledOverlay } from './disabled-overlay'
export { Dock } from './dock'
export { useEngineSelector, withEngine } from './engine-binding'
export { ErrorBoundary, ErrorBoundaryContext } from './error-boundary'
export { type CampaignParameters, ExternalLink } from './external-link'
export { Field, GenericLabel, useMachineSelector, usePlainInputClass } from './field'
export { FileUpload } from './file-upload'
export { FilterPopover } from './filter-popover'
export type { Placement } from './floating'
export { FloatingActionButton } from './floating-action-button'
export { FocusTrap } from './focus-trap'
export { ButtonGroup, CheckboxList, InputGrid, InputGroup, LabeledGroup, SegmentedGroup } from './groups'
export { Icon } from './icon'
export { EditorIconSprite, EditorLoadingSymbol, FileIconSprite, pluginIconSet } from './icon-sheets'
export { InfiniteScrollAnchor } from './infinite-scroll'
export {
  getDeepActiveElement,
  isDocumentFocusIdle,
  isFocusInside,
  isTextEntryElement,
  KeyboardCommitContext,
  useKeyboardCommitHandler,
  useKeyboardShortcuts,
} from './keyboard'
export { Heading, type HeadingProps, joinLabels } from './labels'
export {
  type ArrangeDirection,
  findLayerRowElement,
  type LayerAppearance,
  type LayerDropTarget,
  LayerGhostContent,
  LayerList,
  type LayerListLabels,
  type LayerListMode,
  type LayerListProps,
  LayerListRow,
  LayerMenuTrigger,
  type LayerRowNode,
  type LayerRowProperties,
  type LayerSelectMode,
  layerDisplayName,
} from './layer-list'
export { LayoutEdge, Separator, Spacer } from './layout'
export { LoadingShimmer } from './loading-shimmer'
export { MasonryGrid, useMasonryColumns } from './masonry'
export * from './media'
export { Menu } from './menu'
export { expandMotion } from './motion/expandMotion'
export { movingClass } from './motion/movingClass'
export { useMoveTo } from './motion/useMoveTo'
export { Notification, useDismissTimer } from './notification'
export {
  NumberField,
  type NumberFieldProps,
  type NumberPreset,
  NumberPresetField,
  type NumberPresetFieldProps,
  NumberPresetStepperField,
  type NumberSpec,
  StepAnnouncementContext,
  StepperNumberField,
} from './number-field'
export { PanelContainer, type PanelContainerProps } from './panel'
export { PlainInput } from './plain-input'
export { Popover, PopoverContext, type PopoverProps, PopoverReferenceContext } from './popover'
export { OverlayPortal, Portal } from './portal'
export { CircularProgress } from './progress'
export { type PromptAttachment, type PromptAttachments, PromptField } from './prompt-field'
export { canAttachShadow, canUseDom } from './react/documentAbilities'
export { mergeRefs } from './react/mergeRefs'
export { reportUncaughtError } from './react/reportUncaughtError'
export { useBoundingRect } from './react/useBoundingRect'
export { useDevicePixelRatio } from './react/useDevicePixelRatio'
export { useMeasuredStyle } from './react/useMeasuredStyle'
export { revealFocused, useScrollFadeMarkers } from './scroll-fade'
export { SearchField, useAcceleratingDebounce } from './search'
export { Section, SectionBlock, type SectionProps, SectionRow } from './section'
export { type PlainSelectProps, Select } from './select'
export { KeyboardShortcut } from './shortcut-label'
export { LabeledSliderField, SliderField, SliderInput } from './slider-field'
export * from './swatch'
export { Tabs } from './tabs'
export { TextAreaField, TextField } from './text-field'
export * from './theme'
export * from './timeline'
export { ConditionalTooltip, Tooltip } from './tooltip'
export {
  fontKey,
  type ListedTypeface,
  SectionMoreButton,
  sortFontVariants,
  type TypefaceFont,
  TypefaceListView,
  type TypefaceSelection,
} from './typeface-list'
