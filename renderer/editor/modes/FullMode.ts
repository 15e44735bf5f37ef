import { setupFacts } from 'configurations'
import type { GlobalScopeValue } from 'editor-kit/module'
import { enableDesignEditorFeatures } from 'editor-kit/starters'
import type { RuledEditor } from '../setups/Setup'
import { setupOf } from '../setups/setupOf'
import { showsTopBar } from '../top-bar/topBarSwitch'

/** What a person may do to any element. Plugins and former modes may have changed it. */
const elementScopes = [
  'layer/move',
  'layer/resize',
  'layer/rotate',
  'layer/flip',
  'layer/crop',
  'lifecycle/destroy',
  'lifecycle/duplicate',
]

const transformBar = { in: 'zv.zelvan.inspector.bar', when: { editMode: 'Transform' } } as const

/** Gives an editor all that its setup offers. It begins with nothing each time, so that no former state shines through. */
export class FullMode {
  private isApplied = false
  private readonly scopes: ReadonlyMap<string, GlobalScopeValue>

  constructor(private readonly controller: RuledEditor) {
    const { engine } = controller.trelvo
    this.scopes = new Map(elementScopes.map((scope) => [scope, engine.editor.getGlobalScope(scope)]))
  }

  /** `hasShortcuts` is off while the person only looks. */
  apply(hasShortcuts: boolean): void {
    const { controller, isApplied, scopes } = this
    const { trelvo, config } = controller
    if (setupFacts[config.setup].kind === 'photo') return
    const { engine, feature, ui } = trelvo
    this.isApplied = true
    engine.editor.setEditMode('Transform')
    ui.closePanel('//zv.zelvan.panel/inspector')
    ui.closePanel('//zv.zelvan.panel/layers')
    if (!isApplied) ui.closePanel('//zv.zelvan.panel/assetLibrary')

    feature.disable('*')
    enableDesignEditorFeatures(trelvo)
    feature.disable(['zv.zelvan.scene.layout', 'zv.zelvan.page.resize', 'zv.zelvan.canvas.bar'])
    feature.enable(['zv.zelvan.navigation.undoRedo', 'zv.zelvan.layerList', 'zv.zelvan.vectorEdit'])
    feature.set('zv.zelvan.navigation.bar', showsTopBar())
    feature.set('zv.zelvan.keyboard.shortcuts', hasShortcuts)
    ui.removeOrderComponent({ ...transformBar, match: 'zv.zelvan.position.inspectorBar' })
    ui.experimental.setGlobalStateValue('brisel.mode', 'full')
    this.letChildrenBeSelected()
    setupOf(config).applyRules(controller)
    for (const [scope, value] of scopes) engine.editor.setGlobalScope(scope, value)
  }

  /** Also where a design was stored with elements that can't be. */
  private letChildrenBeSelected(): void {
    const { block } = this.controller.trelvo.engine
    for (const child of this.controller.pages().flatMap((page) => block.getChildren(page)))
      if (!block.getBool(child, 'selectionEnabled')) block.setBool(child, 'selectionEnabled', true)
  }
}
