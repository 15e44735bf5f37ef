/*
 * Turns button declarations into CanvasAction elements, so that components written against a
 * builder appear in the canvas menu's style. CanvasMenuBuilder pushes one item for each
 * declaration and gives it a function as content, which CanvasAction calls with its finding on
 * whether labels fit. The experimental variant overrides nothing but the name.
 */
import { KeyboardShortcut } from 'editor-kit/ui/design-system'
import { BaseBuilder } from '../builders/BaseBuilder'
import { ExperimentalBuilder } from '../builders/experimental/ExperimentalBuilder'
import type { ButtonItem } from '../builders/itemProps'
import { CustomIcon } from '../custom-icon'
import { CanvasAction } from './CanvasAction'

/** Shows declared buttons as the canvas menu's own. */
export class CanvasMenuBuilder extends BaseBuilder {
  protected readonly _name: string = 'CanvasMenuBuilder'

  override Button(id: string, { label, tooltip, icon, trailingIcon, shortcut, variant, ...item }: ButtonItem): void {
    // The tooltip names the button for screen readers where there is no label. A label without any
    // icon is shown even where room is short, as the button would be empty otherwise.
    const text = this._translateLabel(label)
    const hint = this._translateLabel(tooltip)
    const { onClick, color, size, isActive, isSelected, isDisabled, isLoading, loadingProgress } = item
    this._push({
      id,
      type: 'Button',
      focusable: !isDisabled,
      node: (
        <CanvasAction
          name={`${this.name}-Button-${id}`}
          aria-label={text ?? hint}
          tooltip={hint}
          variant={variant ?? this._defaultVariant}
          {...{ onClick, color, size, isActive, isSelected, isDisabled, isLoading, loadingProgress }}
          icon={icon && <CustomIcon customIcon={icon} iconSize="normal" />}
          trailingIcon={trailingIcon && <CustomIcon customIcon={trailingIcon} iconSize="normal" />}
        >
          {({ showLabel }) => (
            <>
              {(showLabel || !(icon || trailingIcon)) && text && <span>{text}</span>}
              {shortcut && <KeyboardShortcut shortcut={shortcut} />}
            </>
          )}
        </CanvasAction>
      ),
    })
  }
}

export class ExperimentalCanvasMenuBuilder extends ExperimentalBuilder {
  protected readonly _name: string = 'experimental.CanvasMenuBuilder'
}
