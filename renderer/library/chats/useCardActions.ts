import { messageOf } from 'basics/words'
import { type RefObject, useContext, useLayoutEffect, useRef, useState } from 'react'
import type { DesignSummary } from 'renderer/bridge'
import { announce } from 'renderer/interface'
import { useFocusLeftBehind } from '../collection/useFocusLeftBehind'
import { type DesignAction, spokenResult } from './designAction'
import { type CardState, LibraryMenuContext } from './LibraryMenuContext'

const atRest: CardState = { menuOpen: false, editing: null, title: '' }

export interface CardActions extends CardState {
  readonly working: boolean
  readonly error: string
  readonly trigger: RefObject<HTMLButtonElement | null>
  readonly setMenuOpen: (open: boolean) => void
  readonly setTitle: (title: string) => void
  /** Leaves the menu for a dialog. */
  readonly edit: (editing: 'rename' | 'delete') => void
  /** Leaves menu and dialog, back to the menu's trigger. */
  readonly leave: () => void
  /** What asked for the action stays open until it is done, and with its failure. */
  readonly run: (...action: DesignAction) => Promise<void>
}

/** The menu and the dialogs of a card, and the one action at a time that they start. */
export function useCardActions(
  design: DesignSummary,
  onAction: (design: DesignSummary, ...action: DesignAction) => Promise<unknown>,
): CardActions {
  const saved = useContext(LibraryMenuContext)
  const [state, setState] = useState(() => saved?.get(design.id) ?? atRest)
  const [working, setWorking] = useState(false)
  const [error, setError] = useState('')
  const trigger = useRef<HTMLButtonElement>(null)
  const isOpen = state.menuOpen || state.editing !== null

  useLayoutEffect(() => {
    if (isOpen && !working) saved?.set(design.id, state)
    else saved?.delete(design.id)
  }, [saved, design.id, isOpen, state, working])

  // A dialog gives the focus back by itself, but not one that was open already when its card was built anew.
  useFocusLeftBehind(isOpen, trigger)

  const leave = () => {
    setError('')
    setState(atRest)
  }
  return {
    ...state,
    working,
    error,
    trigger,
    setMenuOpen: (menuOpen) => {
      if (menuOpen) setError('')
      setState({ ...state, menuOpen })
    },
    setTitle: (title) => setState({ ...state, title }),
    edit: (editing) => {
      setError('')
      setState({ menuOpen: false, editing, title: design.title })
    },
    leave,
    run: async (...action) => {
      setWorking(true)
      setError('')
      try {
        await onAction(design, ...action)
        announce(spokenResult(action))
        leave()
      } catch (failure) {
        setError(messageOf(failure))
      }
      setWorking(false)
    },
  }
}
