/*
 * Styles the frame of the restaurant search, with its field, tabs and results, and the grey rows
 * shown in place of restaurants; list cuts off the rows that do not fit, so it can hold more than
 * the screen shows.
 */
import { look } from './look';
import { sheet } from './sheet';

export const searchheaderstyles = sheet((theme) => ({
  viewContainer: { flex: 1, backgroundColor: look(theme).page },
  search: { gap: 8, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 8 },
  tabs: { marginHorizontal: 20, marginBottom: 8 },
  content: { flex: 1 },
}));

/** Placeholders for a restaurant's texts and button. */
export const qelshimmer = sheet((theme) => ({
  list: { flex: 1, overflow: 'hidden', paddingHorizontal: 20 },
  row: { gap: 8, paddingTop: 20, paddingBottom: 20, borderBottomWidth: 1, borderColor: look(theme).line },
  name: { width: 180, height: 22 },
  line: { width: 140, height: 14 },
  button: { height: 44, marginTop: 12, borderRadius: 22 },
}));
