const { existsSync } = require('node:fs');

/** A module of `src/platform/` that has a browser form is tested in that form: Node has no phone. */
module.exports = (request, options) => {
  const path = options.defaultResolver(request, options);
  const browserForm = path.replace(/(\/src\/platform\/[^/.]+)(\.tsx?)$/, '$1.web$2');
  return browserForm !== path && existsSync(browserForm) ? browserForm : path;
};
