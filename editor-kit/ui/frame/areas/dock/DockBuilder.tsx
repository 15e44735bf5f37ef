/*
 * Builds the dock's entries, where a button is an icon with an optional name and shortcut.
 * DockBuilder overrides the separator, the dropdown and the button of BaseBuilder, and takes label
 * visibility and icon size from its context. A button's icon is a progress ring while loading,
 * else one of the dock's own icons, else a custom one. DockEntryIcon makes the choice between the
 * last two and has a fallback.
 */
import { classNames } from 'basics/react'
import { CircularProgress, ConditionalTooltip, Dock, Icon, KeyboardShortcut } from 'editor-kit/ui/design-system'
import { BaseBuilder } from '../../builders/BaseBuilder'
import type { ButtonItem } from '../../builders/itemProps'
import { CustomIcon, type CustomIconSource } from '../../custom-icon'
import styles from './DockBuilder.module.css'

/**
 * Typed as unknown so that includes accepts whatever an item has for an icon, custom sources as
 * well.
 */
const dockIcons: readonly unknown[] = [
  '@zelvan/Audio',
  '@zelvan/CustomLibrary',
  '@zelvan/Image',
  '@zelvan/Library',
  '@zelvan/Shapes',
  '@zelvan/Sticker',
  '@zelvan/Template',
  '@zelvan/Text',
  '@zelvan/Upload',
  '@zelvan/Video',
]

/** The entries beside the canvas: an icon over a name. */
export class DockBuilder extends BaseBuilder {
  protected readonly _name: string = 'DockBuilder'

  override Separator(id: string): void {
    this._push({ id, type: 'Separator', focusable: false, node: <hr className={styles.separator} /> })
  }

  /**
   * Pushes nothing, so a dropdown declared for the dock leaves only the warning.
   */
  override Dropdown(): void {
    this._printUnsupportedWarning('Dropdown')
  }

  override Button(id: string, { label, tooltip, icon, shortcut, variant, ...item }: ButtonItem): void {
    // A context without these values shows labels and normal icons.
    const { hideLabels = false, iconSize = 'normal' } = this._context
    const { isLoading = false, loadingProgress, isDisabled, onClick, color, size, isActive, isSelected } = item
    const name = this._translateLabel(label)
    // A tooltip wins. Without one, the name steps in when labels are hidden, so an icon alone
    // still has a hint and an accessible name; with visible labels there is no tooltip.
    const hint = this._translateLabel(tooltip) ?? (hideLabels ? name : undefined)
    this._push({
      id,
      type: 'Button',
      focusable: !isDisabled,
      node: (
        <ConditionalTooltip label={hint} showTooltip={!!hint}>
          <Dock.Button
            name={`${this.name}-Button-${id}`}
            aria-label={hideLabels ? hint : undefined}
            variant={variant ?? this._defaultVariant}
            {...{ onClick, color, size, isActive, isSelected, isDisabled, isLoading }}
            icon={
              isLoading ? (
                <CircularProgress
                  className={classNames(styles.circularProgress, styles[iconSize])}
                  variant={loadingProgress === undefined ? 'indeterminate' : 'determinate'}
                  value={loadingProgress}
                  strokeWidth={2}
                />
              ) : dockIcons.includes(icon) ? (
                <DockEntryIcon id={icon as string} iconSize={iconSize} />
              ) : (
                <DockEntryIcon customIcon={icon} iconSize={iconSize} />
              )
            }
          >
            {!hideLabels && name}
            {shortcut && <KeyboardShortcut shortcut={shortcut} />}
          </Dock.Button>
        </ConditionalTooltip>
      ),
    })
  }
}

interface DockEntryIconProps {
  /** One of the dock's own icons. */
  readonly id?: string
  /**
   * Wins over id when both are given.
   */
  readonly customIcon?: CustomIconSource
  readonly iconSize: 'normal' | 'large'
}

/**
 * With neither an id nor a custom icon, as for a button declared without one, the CustomLibrary
 * icon is drawn.
 */
export const DockEntryIcon = ({ id = '@zelvan/CustomLibrary', customIcon, iconSize }: DockEntryIconProps) =>
  customIcon ? <CustomIcon customIcon={customIcon} iconSize={iconSize} /> : <Icon icon={id} iconSize={iconSize} />
