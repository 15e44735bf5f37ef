import { beforeEach } from 'vitest'

/** The library sends Tab to wherever the focus is, which may be beside the frame of a test that has not pressed anything yet. */
beforeEach(() => {
  if (!document.hasFocus()) window.focus()
})
