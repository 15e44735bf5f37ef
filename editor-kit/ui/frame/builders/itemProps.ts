import type { Color } from 'editor-kit/api'
import type { ResultAsset } from 'editor-kit/module'
import type { Placement, PromptAttachment } from 'editor-kit/ui/design-system'
import type { AssetLibraryEntry, OrderEntry } from 'editor-kit/ui/stores'
import type { CSSProperties } from 'react'
import type { CustomIconSource } from '../custom-icon'
import type { ItemColor } from './BuilderRenderState'

/** A key of the translations, several of which the first known one counts, or the text itself. */
export type Label = string | readonly string[]

interface Closing {
  /** Closes the popover that holds the children. */
  readonly close: () => void
}

type Children<Given = object> = readonly OrderEntry[] | ((given: Given) => void)

interface ButtonLook {
  readonly variant?: 'regular' | 'plain'
  readonly color?: ItemColor
  readonly size?: 'normal' | 'large'
  readonly isActive?: boolean
  readonly isSelected?: boolean
  readonly isDisabled?: boolean
  readonly isLoading?: boolean
  /** 0 to 100; without it the ring turns. */
  readonly loadingProgress?: number
}

/** What follows a control in its row: room, an icon or a small button. */
export interface SuffixSpec extends ButtonLook {
  readonly icon?: CustomIconSource
  readonly tooltip?: Label
  readonly onClick?: () => void
}

/** What an item has in a panel, where it stands in a row. */
export interface RowItem {
  readonly inputLabel?: Label
  readonly inputLabelPosition?: 'top' | 'left'
  readonly suffix?: SuffixSpec
}

interface InputItem<Value> extends RowItem {
  readonly value: Value
  setValue(value: Value): void
  readonly isDisabled?: boolean
}

interface Range {
  readonly min?: number
  readonly max?: number
  readonly step?: number
}

interface LabelledButton extends ButtonLook {
  readonly label?: Label
  readonly tooltip?: Label
  readonly icon?: CustomIconSource
}

export interface ButtonItem extends LabelledButton, RowItem {
  readonly onClick?: () => void
  readonly trailingIcon?: CustomIconSource
  /** Keys that do the same, shown beside the label. */
  readonly shortcut?: string
  readonly activeStateStyle?: 'outline' | 'pill' | 'none'
  readonly labelAlignment?: 'left' | 'center'
}

export interface ButtonGroupItem extends RowItem {
  readonly children: () => void
}

export interface DropdownItem extends LabelledButton, RowItem {
  readonly children?: Children<Closing>
  readonly showIndicator?: boolean
  readonly activeStateStyle?: 'outline' | 'pill' | 'none'
}

export interface SectionItem {
  readonly title?: Label
  readonly children?: Children
  readonly scrollable?: boolean
}

export interface CheckboxItem extends Omit<InputItem<boolean>, 'suffix' | 'inputLabelPosition'> {
  readonly inputLabelPosition?: 'left' | 'right'
  readonly icon?: CustomIconSource
  readonly truncateLabel?: boolean
}

export interface TextInputItem extends InputItem<string> {
  /** What is typed counts from the moment that it is confirmed. */
  readonly requireConfirm?: boolean
}

export interface TextAreaItem extends InputItem<string> {
  readonly placeholder?: Label
}

export interface PromptAttachmentItem
  extends Pick<PromptAttachment, 'id' | 'thumbnailUri' | 'onClick' | 'onRemove'>,
    Partial<Pick<PromptAttachment, 'isHighlighted' | 'isSuggested'>> {
  readonly label?: Label
  readonly removeLabel?: Label
}

export interface PromptInputItem extends InputItem<string> {
  readonly placeholder?: Label
  readonly attachments?: {
    readonly items: readonly PromptAttachmentItem[]
    readonly label?: Label
    readonly addLabel?: Label
    readonly addIcon?: CustomIconSource
    readonly onAdd: () => void
    readonly maxCount?: number
  }
}

export interface NumberInputItem extends InputItem<number>, Range {
  readonly requireConfirm?: boolean
  readonly showStepper?: boolean
}

export interface SliderItem extends InputItem<number> {
  readonly min: number
  readonly max: number
  readonly step?: number
  /** The filled part begins in the middle. */
  readonly centered?: boolean
}

export interface ColorInputItem extends InputItem<Color> {
  readonly label?: Label
}

export interface SelectValue {
  readonly id: string
  readonly label?: Label
  readonly icon?: CustomIconSource
}

export interface SelectItem extends InputItem<SelectValue> {
  readonly values: readonly SelectValue[]
  readonly tooltip?: Label
  readonly searchable?: boolean
  readonly searchPlaceholder?: Label
  readonly isLoading?: boolean
  readonly loadingProgress?: number
}

export interface TabsItem extends Omit<InputItem<string>, 'suffix'> {
  readonly tabs: readonly {
    readonly id: string
    readonly label?: Label
    readonly tooltip?: Label
    readonly icon?: CustomIconSource
    readonly isActive?: boolean
    readonly isDisabled?: boolean
    readonly children?: Children
  }[]
}

export interface MediaPreviewItem {
  readonly size?: 'small' | 'medium'
  readonly preview:
    | {
        readonly type: 'image'
        readonly uri: string
        /** The rest is for experimental previews. */
        readonly checkeredBackground?: boolean
        readonly fillType?: CSSProperties['backgroundSize']
        readonly fillPosition?: CSSProperties['backgroundPosition']
      }
    | { readonly type: 'color'; readonly color: string }
  readonly action?: LabelledButton & { readonly onClick?: () => void; readonly trailingIcon?: CustomIconSource }
}

export interface LibraryItem {
  /** Ids of entries. */
  readonly entries: readonly (string | AssetLibraryEntry)[]
  readonly searchable?: boolean
  /** Instead of putting the asset into the design. */
  readonly onSelect?: (asset: ResultAsset) => Promise<void> | void
}

export interface ComponentItem {
  readonly componentId: string
  readonly payload?: object
  readonly focusable?: boolean
}

/** The items that a render function can declare, by their kinds, with what they take. */
export interface Items {
  Button: ButtonItem
  ButtonGroup: ButtonGroupItem
  Checkbox: CheckboxItem
  Dropdown: DropdownItem
  MediaPreview: MediaPreviewItem
  Section: SectionItem
  Separator: undefined
  PromptInput: PromptInputItem
  Spinner: { readonly label?: Label } | undefined
  Tabs: TabsItem
  TextArea: TextAreaItem
  TextInput: TextInputItem
  NumberInput: NumberInputItem
  ColorInput: ColorInputItem
  Slider: SliderItem
  Library: LibraryItem
  Heading: { readonly content: Label }
  Text: { readonly content: Label; readonly align?: 'left' | 'center' | 'right' }
  Select: SelectItem
  Component: ComponentItem
}

export interface PopoverItem extends LabelledButton, RowItem {
  readonly children?: Children<Closing>
  readonly placement?: Placement
  /** A triangle that tells open from closed, unless another icon, or null for none, is given. */
  readonly trailingIcon?: CustomIconSource | null
  readonly labelAlignment?: 'left' | 'center'
}

export interface ExperimentalItems {
  Menu: { readonly children: () => void }
  Popover: PopoverItem
  ButtonRow: { readonly children: () => void; readonly justifyContent?: CSSProperties['justifyContent'] }
  MediaPreview: MediaPreviewItem
}

export type Declare<Kinds> = {
  readonly [Kind in keyof Kinds]: (
    id: string,
    ...props: undefined extends Kinds[Kind] ? [props?: Kinds[Kind]] : [props: Kinds[Kind]]
  ) => void
}
