import { clamp } from 'basics/numbers'

const titleButton = '[data-cy="NavigationBarBuilder-Button-filename"]'

/** Lets the person type another title where it stands. Ends with the new one, once, if there is any. */
export function renameInPlace(root: ParentNode, title: string, onRenamed: (title: string) => void): void {
  const button = root.querySelector<HTMLElement>(titleButton)
  if (!button || button.parentElement?.querySelector('[data-document-title-input]')) return
  const input = document.createElement('input')
  input.dataset.documentTitleInput = 'true'
  input.ariaLabel = 'File name'
  input.value = title
  input.style.width = `${clamp(button.offsetWidth, 160, 300)}px`

  let isDone = false
  const finish = (isMeant: boolean) => {
    if (isDone) return
    isDone = true
    const next = input.value.trim()
    input.remove()
    button.style.display = ''
    if (isMeant && next && next !== title) onRenamed(next)
    button.focus()
  }
  input.addEventListener('keydown', (event) => {
    // The editor has keys of its own.
    event.stopPropagation()
    if (event.key !== 'Enter' && event.key !== 'Escape') return
    event.preventDefault()
    finish(event.key === 'Enter')
  })
  input.addEventListener('blur', () => finish(true))
  button.after(input)
  button.style.display = 'none'
  input.focus()
  input.select()
}
