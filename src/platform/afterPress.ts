/** A phone asks the services beside its drawing: nothing need wait. */
export const afterPress = async () => {};
