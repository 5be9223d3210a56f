import '../../src/app/Varnel/theme.css'
import './gallery.css'

/** Every widget in its states, side by side: `npm run gallery`. No page of the portal leads here. */
import './fields'
import './lists'
import './composites'
import './charts'
import './otherApplications'
