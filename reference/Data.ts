// The reference-data script itself: run in a page, it puts every table there under its own name.
import { copy } from './copy'
import * as tables from './tables'

/** Takes away a replacement for the arrays' own `values`, which an earlier script may have put there. */
function dropForeignValues() {
  try {
    if (!/\[native code\]/.test(Function.prototype.toString.call(Array.prototype.values))) {
      Reflect.deleteProperty(Array.prototype, 'values')
    }
  } catch {}
}

/** The core folder's script is older than the tables named here. */
const older = ({
  Enum_Gender_Policy_Details,
  Enum_Premier_Service_Tag,
  FeedbackUserType,
  categoryList,
  commentTypeMap,
  feedbackDashboard,
  lMenuNode,
  ...others
}: typeof tables) => others

if (copy === 'live') dropForeignValues()
Object.assign(globalThis, copy === 'core' ? older(tables) : tables)
