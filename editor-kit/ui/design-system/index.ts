/** The parts that the editor's interface is made of: their looks, their keys, and how they follow the engine. */
export { Avatar, type AvatarProps, avatarColor } from './avatar'
export { CodeBlock, ContentBox, type ContentBoxProps, InteractiveBox } from './box'
export { Breadcrumb } from './breadcrumb'
export { Button, type ButtonProps, PlainToggleButton } from './button'
export { BannerCard, Card, type CardProps } from './card'
export { Checkbox, type CheckboxProps } from './checkbox'
export { ClickOutside, ClickOutsideEvent, ClickOutsideManager } from './click-outside'
export * from './color-picker'
export {
  type ContainerSize,
  ContainerSizeContext,
  ContainerSizeProvider,
  isSmallViewport,
  useContainerSize,
} from './container-size'
export { Dialog, type DialogProgress, type DialogProps, dialogProgressProps } from './dialog'
export { DisabledOverlay, type DisabledOverlayProps } from './disabled-overlay'
export { Dock, type DockProps } from './dock'
export { inertReaction, useEngineSelector, withEngine } from './engine-binding'
export { ErrorBoundary, ErrorBoundaryContext, type ErrorBoundaryProps } from './error-boundary'
export { type CampaignParameters, ExternalLink, type ExternalLinkProps, withCampaignParameters } from './external-link'
export {
  type CommitMode,
  checkOwnerAnswer,
  executeFieldRequests,
  Field,
  type FieldOwner,
  type FieldProps,
  GenericLabel,
  guardHistoryInput,
  useFieldCommitShortcuts,
  useFieldIds,
  useFieldMachine,
  useMachineSelector,
  usePlainInputClass,
} from './field'
export { FileUpload, type FileUploadProps } from './file-upload'
export { FilterPopover, type FilterPopoverProps } from './filter-popover'
export { nextPopoverContentGroupId, type Placement } from './floating'
export { FloatingActionButton, type FloatingActionButtonProps } from './floating-action-button'
export { FocusTrap, type FocusTrapProps } from './focus-trap'
export {
  ButtonGroup,
  type ButtonGroupProps,
  CheckboxList,
  InputGrid,
  InputGroup,
  LabeledGroup,
  SegmentedGroup,
  type SegmentedGroupProps,
} from './groups'
export { Icon, type IconProps } from './icon'
export { EditorIconSprite, EditorLoadingSymbol, FileIconSprite, pluginIconSet } from './icon-sheets'
export { InfiniteScrollAnchor, type InfiniteScrollAnchorProps } from './infinite-scroll'
export {
  containsDeeply,
  getDeepActiveElement,
  isDocumentFocusIdle,
  isFocusInside,
  isTextEntryElement,
  KeyboardCommitContext,
  type KeyboardCommitHandler,
  matchesShortcut,
  normalizeShortcutKeys,
  platformModKey,
  type Shortcut,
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
  type LayerListRowProps,
  LayerMenuTrigger,
  type LayerRowNode,
  type LayerRowProperties,
  type LayerSelectMode,
  layerDisplayName,
} from './layer-list'
export { AsyncResult, type AsyncState, ElementStack, LayoutEdge, Separator, Spacer } from './layout'
export { ListBox, type ListBoxContainerProps, type ListBoxOptionProps } from './list-box'
export { LoadingShimmer, type LoadingShimmerProps } from './loading-shimmer'
export { MasonryGrid, type MasonryGridProps, useMasonryColumns } from './masonry'
export * from './media'
export { Menu } from './menu'
export { expandMotion, expandTiming } from './motion/expandMotion'
export { movingClass } from './motion/movingClass'
export { useMoveTo } from './motion/useMoveTo'
export { Notification, type NotificationItemProps, useDismissTimer } from './notification'
export {
  decimalCount,
  NumberField,
  type NumberFieldProps,
  type NumberPreset,
  NumberPresetField,
  type NumberPresetFieldProps,
  NumberPresetStepperField,
  type NumberPresetStepperFieldProps,
  type NumberSpec,
  StepAnnouncementContext,
  StepperNumberField,
  type StepperNumberFieldProps,
} from './number-field'
export { PanelContainer, type PanelContainerProps } from './panel'
export { PlainInput, type PlainInputProps } from './plain-input'
export {
  Popover,
  PopoverContext,
  type PopoverProps,
  PopoverReferenceContext,
  type PopoverTriggerProps,
  triggerLabelProps,
} from './popover'
export { OverlayPortal, Portal } from './portal'
export { CircularProgress, type CircularProgressProps, Progress, type ProgressProps, percentLabel } from './progress'
export {
  type PromptAttachment,
  type PromptAttachments,
  PromptField,
  PromptFieldAttachments,
  type PromptFieldProps,
} from './prompt-field'
export { canAttachShadow, canUseDom } from './react/documentAbilities'
export { mergeRefs } from './react/mergeRefs'
export { reportUncaughtError } from './react/reportUncaughtError'
export { useBoundingRect } from './react/useBoundingRect'
export { useDevicePixelRatio } from './react/useDevicePixelRatio'
export { useMeasuredStyle } from './react/useMeasuredStyle'
export { revealFocused, setScrollFadeEdges, useScrollFadeMarkers } from './scroll-fade'
export { fuzzyMatch, type Match, SearchField, type SearchFieldProps, useAcceleratingDebounce } from './search'
export { Section, SectionBlock, type SectionProps, SectionRow } from './section'
export {
  type AsyncSelectProps,
  type PlainSelectProps,
  type SearchableSelectProps,
  Select,
  type SelectContent,
  SelectSearchHeader,
  useSelectContext,
} from './select'
export { detectOperatingSystem, KeyboardShortcut } from './shortcut-label'
export {
  FreeSliderField,
  LabeledSliderField,
  type LabeledSliderFieldProps,
  roundToThousandths,
  SliderField,
  type SliderFieldProps,
  SliderInput,
  type SliderInputProps,
  SliderMath,
} from './slider-field'
export * from './swatch'
export { type TabPanelProps, type TabProps, Tabs, type TabsProps } from './tabs'
export { TextCardList, type TextCardProps } from './text-card-list'
export {
  TextAreaField,
  type TextAreaFieldProps,
  TextField,
  type TextFieldProps,
  useTextAreaController,
  useTextFieldController,
} from './text-field'
export * from './theme'
export * from './timeline'
export { ConditionalTooltip, Tooltip, type TooltipProps } from './tooltip'
export { TreeView } from './tree-view'
export {
  fontKey,
  fontWeightNumber,
  type ListedTypeface,
  type ResolveFontUri,
  SectionMoreButton,
  type SectionMoreButtonProps,
  sortFontVariants,
  type TypefaceFont,
  TypefaceFontLoader,
  TypefaceListView,
  type TypefaceListViewProps,
  type TypefaceSelection,
  TypefaceVariantList,
  typefaceLabelStyle,
  useFontFaceLoader,
} from './typeface-list'
