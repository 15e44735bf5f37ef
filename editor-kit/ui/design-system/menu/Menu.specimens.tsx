/*
 * Shows the menu inside a popover in two states, both with the same entries. One is held open to
 * be looked at, without a focus trap and without closing on a press outside. The other starts from
 * its trigger and keeps the popover's own behaviour.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Separator } from '../layout'
import { Popover } from '../popover'
import { KeyboardShortcut } from '../shortcut-label'
import { Menu } from '.'

/**
 * Label, icon and keys of each command. The label is also the React key, so no two may be the
 * same.
 */
const commands = [
  ['Copy', '@zelvan/Copy', 'Meta+C'],
  ['Duplicate', '@zelvan/Duplicate', 'Meta+D'],
  ['Bring to front', '@zelvan/LayerBringForward', 'Alt+Shift+]'],
] as const

/**
 * Handed to the popover as a component, not as an element, so one definition serves both states.
 */
const Entries = () => (
  <Menu.Container>
    <Menu.Heading>Arrange</Menu.Heading>
    {commands.map(([name, icon, keys]) => (
      <Menu.Item key={name}>
        <Button variant="plain" icon={icon}>
          {name}
          <KeyboardShortcut shortcut={keys} />
        </Button>
      </Menu.Item>
    ))}
    <Separator />
    <Menu.ItemCheckbox checked>
      <Button variant="plain" icon="@zelvan/Checkmark">
        Snap to guides
      </Button>
    </Menu.ItemCheckbox>
    <Menu.Item>
      <Button variant="plain" icon="@zelvan/TrashBin" color="danger">
        Delete
        <KeyboardShortcut shortcut="Backspace" />
      </Button>
    </Menu.Item>
  </Menu.Container>
)

/**
 * `satisfies` checks the shape against `Specimens` and still leaves the export its own narrower
 * type.
 */
export default {
  part: 'Menu',
  states: {
    open: (
      <div style={{ height: 240 }}>
        <Popover placement="bottom-start" open disableFocusTrap closeOnOutsideClick={false}>
          {(trigger) => <Button {...trigger} icon="@zelvan/MoreOptionsHorizontal" aria-label="More" />}
          {Entries}
        </Popover>
      </div>
    ),
    'to try': (
      <Popover placement="bottom-start">
        {(trigger) => <Button {...trigger} icon="@zelvan/MoreOptionsHorizontal" aria-label="More" />}
        {Entries}
      </Popover>
    ),
  },
} satisfies Specimens
