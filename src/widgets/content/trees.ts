/*
 * Makes two widgets with the same styles from the framework's tree list; the cast on the first
 * keeps the entry type of each call.
 */
import './trees.css'
import type { Settings } from '#framework/Component'
import { TreeList as BaseTreeList, type TreeEntry } from '#framework/TreeList'
import { widget } from '#framework/widget'

export class TreeList<Entry extends TreeEntry = TreeEntry> extends BaseTreeList<Entry> {}
export const zv_treelistmodern = widget('zv_treelistmodern', TreeList) as <Entry extends TreeEntry>(
  settings?: Settings<TreeList<Entry>>,
) => TreeList<Entry>

/**
 * A subclass of its own, so the two widgets don't share one class.
 */
export const zv_nestedlist = widget('zv_nestedlist', class extends TreeList {})
