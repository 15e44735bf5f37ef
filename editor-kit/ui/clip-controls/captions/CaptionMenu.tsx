/*
 * Draws a menu button whose popover lists groups of items with a line between them. Items are
 * plain data with a function to run, so a caller puts together its menu without touching the
 * popover. The item that shows or hides times reads and changes the shared caption view, and so
 * its label follows the present state.
 */
import { Button, Menu, Popover, Separator, Tooltip } from 'editor-kit/ui/design-system'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useCaptionView } from './captionView'

interface CaptionMenuItem {
  /**
   * Also the React key of its menu entry, so it must differ from the other names in the same menu.
   */
  readonly name: string
  readonly icon: string
  readonly label: TranslationKey
  /**
   * The result is not waited for or looked at, so an item has to handle its own failures.
   */
  readonly run: () => unknown
}

/** Shows the times of all captions, or hides them. To be read by an observer. */
export function useTimingsItem(): CaptionMenuItem {
  const { showTimings, change } = useCaptionView()
  return {
    name: 'button-toggle-timings',
    icon: '@zelvan/Clock',
    label: showTimings ? 'input.caption.hideTimings' : 'input.caption.showTimings',
    run: () => change({ showTimings: !showTimings }),
  }
}

interface CaptionMenuProps {
  readonly label: TranslationKey
  /** A line stands between them. */
  readonly groups: readonly (readonly CaptionMenuItem[])[]
}

/** What else can be done, behind three dots. */
export function CaptionMenu({ label, groups }: CaptionMenuProps) {
  const t = useTranslate()
  return (
    <Popover placement="bottom-end" noContentPadding>
      {(trigger, { isOpen }) => (
        <Tooltip label={t(label)} paused={isOpen}>
          <Button
            {...trigger}
            name="optionsMenu"
            variant="plain"
            icon="@zelvan/MoreOptionsHorizontal"
            aria-label={t(label)}
          />
        </Tooltip>
      )}
      {({ closePopover }) => (
        <Menu.Container>
          {groups.flatMap((items, index) => [
            ...(index > 0 ? [<Separator key={`line ${index}`} />] : []),
            ...items.map(({ name, icon, label: text, run }) => (
              <Menu.Item key={name}>
                <Button
                  name={name}
                  variant="plain"
                  icon={icon}
                  onClick={() => {
                    // Closes first, so the menu is gone even when the item removes what it was
                    // opened from.
                    closePopover()
                    void run()
                  }}
                >
                  {t(text)}
                </Button>
              </Menu.Item>
            )),
          ])}
        </Menu.Container>
      )}
    </Popover>
  )
}
