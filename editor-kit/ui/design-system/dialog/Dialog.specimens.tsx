/*
 * Shows the dialog in its states: one that is opened by a button, and others that stand open in
 * small frames. Buttons and Message fill them with sample content.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { FocusTrap } from '../focus-trap'
import { Heading } from '../labels'
import { OverlayPortal } from '../portal'
import { Dialog, type DialogProps } from '.'

/**
 * Without `close` the buttons do nothing, which suits the framed dialogs that stay open. The
 * colour also picks the wording: danger reads "Delete page", accent "Continue".
 */
const Buttons = ({ close, color = 'accent' }: { close?: () => void; color?: 'accent' | 'danger' }) => (
  <Dialog.Footer>
    <Button variant="plain" onClick={close}>
      Cancel
    </Button>
    <Button color={color} onClick={close}>
      {color === 'danger' ? 'Delete page' : 'Continue'}
    </Button>
  </Dialog.Footer>
)

const Message = ({ title = 'Export page', children }: { title?: string; children: ReactNode }) => (
  <>
    <Heading multiline typographySize="large">
      {title}
    </Heading>
    <p>{children}</p>
  </>
)

/** Stands in a frame of its own, as it stands in an editor. */
function Framed({ height = 210, ...dialog }: Partial<DialogProps> & { height?: number }) {
  const frame = useRef<HTMLDivElement>(null)
  // It stays open, and would keep the keyboard from all other parts on the page.
  useEffect(() => {
    // The callback is empty because only the escape from the trap is wanted. The ref is read when
    // the timer fires, by which time the frame is in the page.
    const timer = setTimeout(() => FocusTrap.withFocusEscape(() => {}, frame.current))
    // If the frame goes first, the timer must not run with an empty ref.
    return () => clearTimeout(timer)
  }, [])
  // The relative position makes the frame the reference for absolutely positioned parts inside it.
  return (
    <div ref={frame} style={{ height, position: 'relative', width: 420 }}>
      <Dialog show {...dialog} />
    </div>
  )
}

/**
 * Both buttons, Escape and a press outside end in the same `close`. The dialog stays in the tree
 * with `show` false, since removing it together with the state would cut off its fade.
 */
function ToTry() {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button onClick={() => setOpen(true)}>Delete page …</Button>
      <OverlayPortal>
        <Dialog
          show={isOpen}
          type="warning"
          aria-label="Delete this page?"
          onClose={close}
          footer={<Buttons close={close} color="danger" />}
        >
          <Message title="Delete this page?">Its elements go with it.</Message>
        </Dialog>
      </OverlayPortal>
    </>
  )
}

/**
 * The large loading state agrees with its text: 3 of 4 and frame 90 of 120 are both 75%.
 */
export default {
  part: 'Dialog',
  states: {
    'to try': ToTry,
    regular: (
      <Framed footer={<Buttons />}>
        <Message>Three images are smaller than they should be for print.</Message>
      </Framed>
    ),
    info: (
      <Framed type="info" height={130}>
        <Message>The page is kept at its size.</Message>
      </Framed>
    ),
    success: (
      <Framed type="success" height={130}>
        <Message title="Export complete">The file is in your downloads.</Message>
      </Framed>
    ),
    'error, one button': (
      <Framed
        type="error"
        footer={
          <Dialog.Footer>
            <Button>Close</Button>
          </Dialog.Footer>
        }
      >
        <Message title="The page couldn't be exported">There is no room left on the disk.</Message>
      </Framed>
    ),
    'loading, large': (
      <Framed type="loading" size="large" height={260} progress={{ value: 3, max: 4 }} footer={<Buttons />}>
        <Message title="Exporting">Frame 90 of 120</Message>
      </Framed>
    ),
    'loading, opaque': (
      <Framed type="loading" height={130} progress="indeterminate" backdrop="opaque">
        <Message title="Opening design">This may take a moment.</Message>
      </Framed>
    ),
  },
} satisfies Specimens
