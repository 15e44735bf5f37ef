/*
 * Shows a notice in each of its looks, and a column to which notices can be added by hand. The
 * fixed states share one set of defaults and differ only in what they pass. The live one keeps its
 * own list, from which a notice is taken by its close button or when its time is up.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Notification, type NotificationItemProps } from '.'

const noop = () => {}

/**
 * The props are spread last, so a state can replace any default. Passing `undefined` counts too:
 * that is how `choices` drops the settings button.
 */
const Shown = (props: Partial<NotificationItemProps>) => (
  <Notification.Item
    name="notice"
    ariaLabelCloseButton="Close"
    dismissalOpener={{ label: 'Change how long notifications stay', onClick: noop }}
    {...props}
  />
)

function ToTry() {
  const [notices, setNotices] = useState<readonly number[]>([])
  // Only ever goes up, so a number isn't used again after its notice has gone, and a new notice
  // can't be mistaken by its key for one that is still fading out.
  const [given, setGiven] = useState(0)
  const add = () => {
    setNotices([...notices, given])
    setGiven(given + 1)
  }
  // Filters the current list rather than the one of this render: a timeout may call an older
  // `remove`, which would otherwise bring back notices gone since or lose newer ones.
  const remove = (id: number) => setNotices((current) => current.filter((other) => other !== id))
  return (
    <div style={{ minHeight: 190, minWidth: 260 }}>
      <Button onClick={add}>Notify</Button>
      <Notification.Container>
        {notices.map((id) => (
          <Notification.Item
            key={id}
            name={`notice ${id}`}
            ariaLabelCloseButton="Close"
            timeoutDelay={5000}
            timeoutAction={() => remove(id)}
            onClick={() => remove(id)}
          >
            Undo: Update element property
          </Notification.Item>
        ))}
      </Notification.Container>
    </div>
  )
}

/**
 * Most states are ready elements; `to try` is given as a component because it holds state.
 */
export default {
  part: 'Notification',
  states: {
    info: <Shown>Undo: Move element</Shown>,
    success: <Shown type="success">Saved</Shown>,
    warning: (
      <Shown type="warning">The typeface "Marcellus SC" is missing and was replaced by one of the same kind.</Shown>
    ),
    error: (
      <Shown type="error" action={{ label: 'Try again', onClick: noop }}>
        The image couldn't be loaded.
      </Shown>
    ),
    loading: <Shown loading>Uploading 3 images</Shown>,
    'counting down': <Shown timeoutDelay={60_000}>Pasted</Shown>,
    choices: (
      <Shown
        dismissalOpener={undefined}
        dismissalChoices={['5s', '10s', '20s', 'Never'].map((label) => ({
          label,
          description: `Notifications stay ${label}`,
          isActive: label === '10s',
          onClick: noop,
        }))}
      >
        Dismiss notifications
      </Shown>
    ),
    'to try': ToTry,
  },
} satisfies Specimens
