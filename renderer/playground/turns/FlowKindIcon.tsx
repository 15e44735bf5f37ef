/*
 * Draws the outline icon for a kind of step. The paths are a record over `FlowKind`, so a kind
 * added to that type without a path fails the type check.
 */
import type { FlowKind } from '../viewer/messages/viewerMessages'

/** Outlines on a square of 24, one path a kind. */
const flowKindIcons: Readonly<Record<FlowKind, string>> = {
  edit: 'M4 20l1-4L16.5 4.5a2.1 2.1 0 0 1 3 3L8 19zM14.5 6.5l3 3',
  image: 'M4 5h16v14H4zM8.5 8.5a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3M4 17l4.5-4 3 2.5 4-4.5L20 15.5',
  guidance: 'M12 6.5C10 5 7 4.5 3.5 5v13c3.5-.5 6.5 0 8.5 1.5 2-1.5 5-2 8.5-1.5V5C17 4.5 14 5 12 6.5zM12 6.5v13',
  check: 'M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12zM12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6',
  waiting: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17M12 7.5V12l3 2',
  error: 'M12 4L2.5 20h19zM12 10v4.5M12 17.2v.1',
  other: 'M12 8.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7',
}

/**
 * The view box of 24 is drawn at 16 pixels, so a stroke of 2 comes out about 1.3 pixels wide. It
 * takes the colour of the surrounding text and is hidden from screen readers, so a label must
 * stand beside it.
 */
export const FlowKindIcon = ({ kind }: { readonly kind: FlowKind }) => (
  <svg
    className="flow-kind-icon"
    data-kind={kind}
    width="16"
    height="16"
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={flowKindIcons[kind]} />
  </svg>
)
